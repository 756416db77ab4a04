// What is not there yet, as if it were made of cloud. A shimmer runs over it.
void surface(inout Surface s) {
    float shimmer = smoothstep(0.8, 1.0, sin((place.x + place.z) * 0.35 + place.y * 0.5 - time * 2.0));
    s.color = mix(s.color, vec3(0.62, 0.76, 0.9), 0.72) + 0.12 * shimmer;
    s.glow = 0.25;
}
