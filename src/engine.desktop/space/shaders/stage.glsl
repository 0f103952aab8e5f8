// Included by the shaders of all solids. Eye space has x right, y up and z towards the viewer.
uniform mat4 world, eye, lens;
uniform vec2 pixels;
uniform vec3 toLight;
uniform vec4 light;
uniform vec4 tint;
uniform float time;

bool isPerspective() { return lens[2][3] != 0.0; }

// The corners of a triangle strip of four, from -1 to 1.
vec2 quadCorner(int index) { return vec2(index & 1, index >> 1) * 2.0 - 1.0; }

