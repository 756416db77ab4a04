// Foam around a small island of a stage. uv.x is the distance to its shore.
void surface(inout Surface s) {
    float ripple = sin(place.x * 3.1 + time * 0.6) + sin(place.z * 3.7 - time * 0.5);
    float wash = 0.5 + 0.5 * sin(time * 0.8 + 0.5 * ripple);
    float foam = 1.0 - smoothstep(0.0, 0.05, uv.x - 0.05 - 0.05 * wash);
    foam = max(foam, 0.5 * (1.0 - smoothstep(0.015, 0.05, abs(uv.x - 0.3 - 0.08 * wash - 0.02 * ripple))));
    float shallow = 0.5 * pow(clamp(1.0 - uv.x / 0.8, 0.0, 1.0), 1.4);
    s.alpha = max(shallow, foam);
    s.color = mix(vec3(0.62, 0.93, 0.88), vec3(1.0), foam);
}
