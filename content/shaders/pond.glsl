// Still water, lighter at its edge. uv.x is the distance to there.
void surface(inout Surface s) {
    float deep = smoothstep(0.0, 1.1, uv.x);
    float edge = 1.0 - smoothstep(0.03, 0.07, abs(uv.x - 0.13 - 0.03 * sin(time * 0.8 + 3.0 * place.x)));
    s.color = mix(vec3(0.36, 0.78, 0.76), vec3(0.13, 0.50, 0.62), deep) + 0.25 * edge;
}
