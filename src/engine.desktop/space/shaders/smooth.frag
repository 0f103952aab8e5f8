// A pixel of an outline takes on some of what lies around it, so that its steps are no longer seen.
uniform sampler2D picture;
out vec4 color;

vec4 around(ivec2 at, int x, int y) { return texelFetch(picture, at + ivec2(x, y), 0); }

void main() {
    ivec2 at = ivec2(gl_FragCoord.xy);
    vec4 sides = around(at, 1, 0) + around(at, -1, 0) + around(at, 0, 1) + around(at, 0, -1);
    vec4 corners = around(at, 1, 1) + around(at, -1, 1) + around(at, 1, -1) + around(at, -1, -1);
    color = (around(at, 0, 0) * 4.0 + sides * 2.0 + corners) / 16.0;
}
