// Open water: slow light and dark patches, and small waves that show for a moment here and there.
uniform vec3 deepWater;

void surface(inout Surface s) {
    vec2 p = place.xz;
    float patches = sin(p.x * 0.31 + time * 0.15 + 1.3 * sin(p.y * 0.22)) + sin(p.y * 0.43 - time * 0.12 + 1.7 * sin(p.x * 0.19));
    s.color = deepWater * (1.0 + 0.05 * patches);

    vec2 cell = floor(p / vec2(4.6, 3.1));
    float chance = fract(sin(dot(mod(cell, 61.0), vec2(12.9898, 78.233))) * 437.585);
    vec2 away = p - (cell + vec2(0.3 + 0.4 * chance, 0.25 + 0.5 * fract(chance * 7.0))) * vec2(4.6, 3.1);
    float half_ = 0.5 + 0.5 * fract(chance * 13.0);
    float bend = away.y - 0.1 * cos(away.x / half_ * 4.7);
    float thick = 0.11 * (1.0 - away.x * away.x / (half_ * half_));
    float shown = smoothstep(0.2, 0.9, sin(time * 0.5 + chance * 40.0));
    s.color = mix(s.color, vec3(0.85, 0.97, 0.95), 0.6 * shown * (1.0 - smoothstep(thick * 0.6, max(thick, 0.001), abs(bend))));
}
