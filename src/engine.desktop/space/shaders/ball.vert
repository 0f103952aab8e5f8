// The radius, whether the ball has a stripe, whether it has a mark; the mark's corner in its texture; the mark's two edges.
uniform vec4 vectors[3];

out vec2 disc;
flat out mat3 toBall;
flat out vec3 toLamp;

// The quad is this much larger than the ball, to leave room for its soft edge.
const float MARGIN = 1.15;

void main() {
    vec3 middle = (eye * world[3]).xyz;
    // The quad's own axes: z towards the viewer.
    vec3 z = isPerspective() ? normalize(-middle) : vec3(0, 0, 1);
    vec3 x = normalize(cross(vec3(0, 1, 0), z));
    mat3 quad = mat3(x, cross(z, x), z);
    disc = quadCorner(gl_VertexID) * MARGIN;
    gl_Position = lens * vec4(middle + quad * vec3(disc * vectors[0].x, 0), 1);

    mat3 ball = mat3(normalize(world[0].xyz), normalize(world[1].xyz), normalize(world[2].xyz));
    toBall = transpose(mat3(eye) * ball) * quad;

    // The lamp hangs over the middle of the picture, so its reflection moves when the ball moves.
    vec4 onScreen = lens * vec4(middle, 1);
    toLamp = normalize(vec3(vec2(-0.3, 0.4) - clamp(onScreen.xy / onScreen.w, -1.0, 1.0) * vec2(0.45, 0.25), 1));
}
