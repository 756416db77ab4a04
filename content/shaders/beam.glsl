// Light in the air at night. Its mesh is white where it begins and black where it ends.
// Right before the eye it would be a pane that slides over the picture.
void surface(inout Surface s) {
    float near = s.color.r;
    s.color = vec3(1.0, 0.82, 0.5);
    s.glow = 1.2;
    s.alpha = 0.45 * near * near * clamp(glowing * 1.6 - 0.6, 0.0, 1.0) * smoothstep(10.0, 20.0, distance(place, eye));
}
