// Open water: slow light and dark patches, and small waves that show for a moment here and there.
uniform vec3 deepWater;

void surface(inout Surface s) {
    vec2 p = place.xz;
    float patches = sin(p.x * 0.31 + time * 0.15 + 1.3 * sin(p.y * 0.22)) + sin(p.y * 0.43 - time * 0.12 + 1.7 * sin(p.x * 0.19));
    s.color = deepWater * (1.0 + 0.05 * patches);
    s.shade = 0.4; // a shadow on water is faint

    vec2 cell = floor(p / vec2(4.6, 3.1));
    float chance = fract(sin(dot(mod(cell, 61.0), vec2(12.9898, 78.233))) * 437.585);
    vec2 away = p - (cell + vec2(0.3 + 0.4 * chance, 0.25 + 0.5 * fract(chance * 7.0))) * vec2(4.6, 3.1);
    float half_ = 0.5 + 0.5 * fract(chance * 13.0);
    float bend = away.y - 0.1 * cos(away.x / half_ * 4.7);
    float thick = 0.11 * (1.0 - away.x * away.x / (half_ * half_));
    float shown = smoothstep(0.2, 0.9, sin(time * 0.5 + chance * 40.0));
    s.color = mix(s.color, vec3(0.85, 0.97, 0.95), 0.6 * shown * (1.0 - smoothstep(thick * 0.6, max(thick, 0.001), abs(bend))));

    // At night the moon lies on the water as a road of glints, and stars twinkle beside it.
    float night = 1.0 - smoothstep(0.11, 0.2, skyLight.g);
    float ahead = p.y - eye.z;
    float aside = p.x - eye.x - 4.0, wide = 0.7 + 0.03 * ahead;
    float road = exp(-aside * aside / max(wide * wide, 0.01));
    float ripple = sin(p.x * 2.1 + 1.7 * sin(p.y * 1.3 + time * 0.3)) * sin(p.y * 7.0 - time * 0.9 + 2.0 * sin(p.x * 0.9));
    vec2 tile = floor(p / 1.7);
    float lot = fract(sin(dot(mod(tile, 61.0), vec2(39.35, 11.14))) * 1437.585);
    float off = length(p / 1.7 - tile - vec2(0.2 + 0.6 * lot, 0.2 + 0.6 * fract(lot * 9.0)));
    float star = step(0.75, lot) * (0.5 + 0.5 * sin(time * 1.3 + lot * 50.0)) * (1.0 - smoothstep(0.012, 0.035, off));
    float shine = night * max(0.6 * road * smoothstep(0.35, 1.0, ripple), 0.6 * star);
    s.color = mix(s.color, vec3(1.0, 0.86, 0.6), shine);
    s.glow = max(s.glow, 1.2 * shine);
}
