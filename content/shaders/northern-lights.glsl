// A night sky with curtains of light. Its mesh is black at the horizon and white at the top.
float curtain(float x, float height, float which) {
    float foot = 0.34 + 0.13 * which + 0.07 * sin(x * 0.33 + time * 0.06 + which * 2.1) + 0.025 * sin(x * 1.1 - time * 0.11 + which);
    float above = height - foot;
    float rays = 0.65 + 0.35 * sin(x * 5.0 + 2.5 * sin(x * 0.9 + time * 0.23) + time * 0.4 + which * 3.0);
    return smoothstep(-0.015, 0.02, above) * exp(-max(above, 0.0) * (5.5 + 2.0 * which)) * rays;
}

void surface(inout Surface s) {
    float height = sqrt(max(s.color.r, 0.0)), x = place.x;
    vec3 sky = mix(vec3(0.95, 0.42, 0.28), vec3(0.14, 0.13, 0.42), smoothstep(0.05, 0.42, height));
    sky = mix(sky, vec3(0.012, 0.022, 0.12), smoothstep(0.3, 0.95, height));

    vec2 grid = vec2(x * 1.7, s.color.r * 26.0), cell = floor(grid);
    float chance = fract(sin(dot(mod(cell, 61.0), vec2(12.9898, 78.233))) * 437.585);
    vec2 away = fract(grid) - 0.2 - 0.6 * vec2(chance, fract(chance * 17.0));
    float star = (1.0 - smoothstep(0.03, 0.11, length(away))) * step(0.72, chance) * (0.6 + 0.4 * sin(time * 1.3 + chance * 60.0));
    sky += star * smoothstep(0.35, 0.6, height) * vec3(1.0, 0.96, 0.8);

    for (int i = 0; i < 3; i++) {
        float light = curtain(x + float(i) * 3.7, height, float(i));
        float above = clamp((height - 0.35 - 0.13 * float(i)) * 3.0, 0.0, 1.0);
        sky = mix(sky, mix(vec3(0.10, 0.85, 0.46), vec3(0.36, 0.16, 0.85), above), 0.8 * light);
    }
    s.color = sky;
    s.glow = 1.0;
}
