// Water of a stage, in the colour of its mesh whatever the hour: slow patches, and small waves that come and go.
void surface(inout Surface s) {
    vec2 p = place.xz;
    float patches = sin(p.x * 0.7 + time * 0.3 + 1.3 * sin(p.y * 0.5)) + sin(p.y * 0.9 - time * 0.25 + 1.7 * sin(p.x * 0.43));
    s.color *= 1.0 + 0.06 * patches;

    vec2 cell = floor(p / vec2(1.9, 1.3));
    float chance = fract(sin(dot(mod(cell, 61.0), vec2(12.9898, 78.233))) * 437.585);
    vec2 away = p - (cell + vec2(0.3 + 0.4 * chance, 0.25 + 0.5 * fract(chance * 7.0))) * vec2(1.9, 1.3);
    float reach = 0.24 + 0.22 * fract(chance * 13.0);
    float bend = away.y - 0.05 * cos(away.x / reach * 4.7);
    float thick = 0.045 * (1.0 - away.x * away.x / (reach * reach));
    float shown = smoothstep(0.2, 0.9, sin(time * 0.7 + chance * 40.0));
    s.color = mix(s.color, vec3(0.93, 0.99, 0.98), 0.7 * shown * (1.0 - smoothstep(thick * 0.6, max(thick, 0.001), abs(bend))));
}
