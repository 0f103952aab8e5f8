// Half the sheet's size and the number of shores, then the shores.
uniform vec4 vectors[13];

out vec2 place;
out vec3 fromViewer;

void main() {
    place = quadCorner(gl_VertexID) * vectors[0].xy;
    vec4 inEye = eye * world * vec4(place.x, 0, place.y, 1);
    // In the sheet's own space, so that a tilted sheet looks as it would to a tilted camera.
    fromViewer = transpose(mat3(eye * world)) * (isPerspective() ? inEye.xyz : vec3(0, 0, -1));
    gl_Position = lens * inEye;
}
