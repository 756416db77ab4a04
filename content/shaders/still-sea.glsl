// Open water that costs nothing.
uniform vec3 deepWater;

void surface(inout Surface s) { s.color = deepWater; }
