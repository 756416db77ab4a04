// uv.x runs across the bow, from 0 inside to 2. It fades towards the ground.
void surface(inout Surface s) {
    float band = uv.x / 2.0;
    vec3 hue = clamp(abs(fract((1.0 - band) * 0.8 + vec3(0.0, 2.0, 1.0) / 3.0) * 6.0 - 3.0) - 1.0, 0.0, 1.0);
    s.color = mix(hue, vec3(1.0), 0.12);
    s.glow = 0.6;
    s.alpha = 0.55 * smoothstep(0.0, 0.15, band) * (1.0 - smoothstep(0.85, 1.0, band)) * smoothstep(-1.0, 2.5, place.y);
}
