uniform sampler2D _BaseMap;

void main() {
    // Texture rows count from the top, offsets go up.
    vec2 at = uv * mapping.xy + vec2(mapping.z, -mapping.w);
    vec4 c = textureGrad(_BaseMap, fract(at), dFdx(at), dFdy(at)) * texture(picture, uv);
    color = vec4(grade(c.rgb / max(c.a, 0.001)) * c.a, c.a) * _BaseColor.a * tint;
}
