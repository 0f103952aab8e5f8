uniform float _Rotation = 0;

out vec3 sight;

void main() {
    vec2 corner = quadCorner(gl_VertexID);
    // At the far plane, behind everything.
    gl_Position = vec4(corner, 1, 1);
    vec2 across = isPerspective() ? (corner + lens[2].xy) / vec2(lens[0][0], lens[1][1]) : corner * 0.5;
    vec3 inWorld = transpose(mat3(eye)) * vec3(across, -1);
    float turn = radians(_Rotation);
    sight = vec3(cos(turn) * inWorld.x - sin(turn) * inWorld.z, inWorld.y, sin(turn) * inWorld.x + cos(turn) * inWorld.z);
}
