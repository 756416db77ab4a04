// Still water, lighter at its edge. uv.x is the distance to there.
uniform vec3 shallowWater;
uniform vec3 deepWater;

void surface(inout Surface s) {
    float deep = smoothstep(0.0, 1.1, uv.x);
    float edge = 1.0 - smoothstep(0.03, 0.07, abs(uv.x - 0.13 - 0.03 * sin(time * 0.8 + 3.0 * place.x)));
    s.color = mix(shallowWater, deepWater, deep) + 0.25 * edge;
}
