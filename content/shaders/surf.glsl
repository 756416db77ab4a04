// Shallow water that fades into the sea, with foam where it meets the beach. uv.x is the distance to there.
uniform vec3 shallowWater;

void surface(inout Surface s) {
    float away = uv.x;
    float ripple = sin(place.x * 1.9 + time * 0.5) + sin(place.z * 2.3 - time * 0.4) + sin((place.x + place.z) * 1.1);
    // A wave runs up the beach, and the one before it runs out.
    float wash = 0.5 + 0.5 * sin(time * 0.7 + 0.4 * ripple);
    float foam = 1.0 - smoothstep(0.0, 0.05, away - 0.06 - 0.12 * wash);
    float line = abs(away - 0.55 - 0.22 * wash - 0.06 * ripple);
    foam = max(foam, 0.55 * (1.0 - smoothstep(0.02, 0.07, line)));
    s.alpha = mix(0.75 * pow(1.0 - clamp(away / 3.0, 0.0, 1.0), 1.5), 1.0, foam);
    s.color = mix(shallowWater, vec3(1.0), foam);
    s.shade = 0.4; // as on the sea below
}
