// A whale that is still as white as the cloud it comes out of, as far as _BlendPower says.
uniform vec4 _BlendPower;

void surface(inout Surface s) {
    s.color = mix(s.color, vec3(1.0), _BlendPower.x);
    s.glow = max(s.glow, 0.5 * _BlendPower.x);
}
