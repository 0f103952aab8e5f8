layout(location = 0) in vec3 position;
layout(location = 1) in vec3 packedNormal;
layout(location = 2) in vec4 paint;   // colour and ambient occlusion (1 is unoccluded)
layout(location = 3) in vec4 finish;  // gloss, half the outline, metal, glow
layout(location = 4) in vec4 joints;
layout(location = 5) in vec3 weights;

// The depth pre-pass must give exactly the same depths.
invariant gl_Position;

#ifdef SKINNED
// Three rows for each joint.
uniform vec4 vectors[192];

vec4 skinRow(int row) {
    ivec3 at = ivec3(joints.xyz) * 3 + row;
    return vectors[at.x] * weights.x + vectors[at.y] * weights.y + vectors[at.z] * weights.z;
}
#endif

#if defined(OUTLINE)
uniform float _Outline = 1;
uniform float margin;  // pixels more, for an outline whose edges are softened afterwards
out vec3 ink;

// An outline is so wide in the figure's units, but keeps between these parts of the picture's size.
const float LINE_WIDTH = 0.017, THINNEST = 0.0007, THICKEST = 0.0026;

void finishVertex(vec4 inWorld, vec4 inEye, vec3 normal) {
    float scale = length(world[1].xyz);
    float width = finish.y * 2.0 * _Outline;
    // Pushed back a little, so that it doesn't show through thin parts; one without width goes far behind.
    vec3 away = isPerspective() ? normalize(inEye.xyz) : vec3(0, 0, -1);
    gl_Position = lens * vec4(inEye.xyz + away * scale * (width > 0.0 ? 0.012 : 1.0), 1);
    float size = sqrt(pixels.x * pixels.y);
    float inPixels = clamp(LINE_WIDTH * scale * lens[1][1] * pixels.y * 0.5 / gl_Position.w, THINNEST * size, THICKEST * size);
    vec2 outward = normalize(mat3(eye) * normal).xy;
    gl_Position.xy += outward / max(length(outward), 0.5) * (inPixels * width + (width > 0.0 ? margin : 0.0)) * 2.0 / pixels * gl_Position.w;
    vec3 c = grade(paint.rgb) * tint.rgb;
    ink = c * c * 0.2 + vec3(0.09, 0.01, 0.06);
}
#elif defined(DEPTH)
void finishVertex(vec4 inWorld, vec4 inEye, vec3 normal) { gl_Position = lens * inEye; }
#else
uniform vec4 ambient[3];  // from below, around and above
uniform float _Gloss = 1;
out vec3 eyeNormal, toViewer, shadeLight;
out vec4 albedo;
out vec3 surface;  // gloss, metal, glow
#ifdef SHADOWED
uniform mat4 shadowView;
uniform float shadowTexel;
out vec3 inShadowMap;
#endif
#ifdef TEXTURED
out vec2 uv;
uniform float _HasAtlas = 0;
#endif

void finishVertex(vec4 inWorld, vec4 inEye, vec3 normal) {
    gl_Position = lens * inEye;
    normal = normalize(normal);
    eyeNormal = mat3(eye) * normal;
    toViewer = isPerspective() ? normalize(-inEye.xyz) : vec3(0, 0, 1);
    shadeLight = mix(ambient[1].rgb, normal.y > 0.0 ? ambient[2].rgb : ambient[0].rgb, abs(normal.y));
    surface = vec3(finish.x * _Gloss, finish.zw);
#ifdef TEXTURED
    // Figures have no texture coordinates: the map is cast on them from the front and from above.
    uv = vec2(position.x, -position.y - position.z) * mapping.xy + vec2(mapping.z, -mapping.w);
    // Merged ones do, as two 16-bit fractions in place of joints.
    if (_HasAtlas > 0.0)
        uv = (joints.xz * 256.0 + joints.yw) / 65535.0;
    albedo = paint;
#else
    albedo = vec4(grade(paint.rgb) * tint.rgb, paint.a);
#endif
#ifdef SHADOWED
    // Normal offset against shadow acne: the map is drawn from the coarser mesh.
    inShadowMap = (shadowView * vec4(inWorld.xyz + normal * shadowTexel * 3.5, 1)).xyz * 0.5 + 0.5;
#endif
}
#endif

void main() {
    vec4 at = vec4(position, 1);
    vec3 normal = packedNormal * 2.0 - 1.0;
#ifdef SKINNED
    mat3x4 skin = mat3x4(skinRow(0), skinRow(1), skinRow(2));
    at = vec4(at * skin, 1);
    normal = vec4(normal, 0) * skin;
#endif
    vec4 inWorld = world * at;
    finishVertex(inWorld, eye * inWorld, mat3(world) * normal);
}
