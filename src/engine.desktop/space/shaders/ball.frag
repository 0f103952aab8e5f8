uniform vec4 vectors[3];
uniform sampler2D picture;

// The colour that the table reflects onto the ball's rim.
uniform vec4 _Bounce = vec4(0.15, 0.45, 0.32, 1);

in vec2 disc;
flat in mat3 toBall;
flat in vec3 toLamp;
out vec4 color;

const vec3 IVORY = vec3(0.98, 0.96, 0.9);
const float STRIPE_REACH = 0.58, MARK_REACH = 0.56;

// The printed mark reduces the gloss by this fraction, so that no reflection hides a number.
const float MARK_MATT = 0.8;

// 1 where a distance is below 0, with an edge one pixel wide.
float inside(float distance) { return clamp(0.5 - distance / max(fwidth(distance), 1e-5), 0.0, 1.0); }

vec3 toLinear(vec3 c) { return c * c; }

// The ball's colour at a point, and how much of it comes from the mark.
vec4 printAt(vec3 onBall) {
    vec3 c = mix(tint.rgb, IVORY, vectors[0].y * inside(STRIPE_REACH - abs(onBall.z)));
    vec2 inMark = clamp(vec2(onBall.x * sign(onBall.y), -onBall.z) / MARK_REACH * 0.5 + 0.5, 0.0, 1.0);
    vec4 mark = textureLod(picture, vectors[1].xy + vectors[2].xy * inMark.x + vectors[2].zw * inMark.y, 0.0);
    mark *= vectors[0].z * step(0.5, abs(onBall.y));
    return vec4(c * (1.0 - mark.a) + mark.rgb, mark.a);
}

// The reflection of two lamps side by side, with a glow around them.
float lampsIn(vec3 mirrored) {
    vec2 at = mirrored.xy / max(mirrored.z, 0.05) - toLamp.xy / toLamp.z * 1.3;
    vec2 beyond = abs(vec2(abs(at.x) - 0.29, at.y)) - vec2(0.09, 0.14);
    float distance = length(max(beyond, 0.0)) - 0.12;
    return step(0.05, mirrored.z) * (0.95 * (1.0 - smoothstep(-0.05, 0.09, distance)) + 0.12 * exp(-dot(at, at)));
}

void main() {
    float radius = length(disc);
    vec3 normal = normalize(vec3(disc, sqrt(max(1.0 - radius * radius, 0.0))));
    float rim = 1.0 - normal.z;
    vec4 print = printAt(toBall * normal);
    vec3 c = toLinear(print.rgb);
    c *= 0.12 + 0.98 * pow(max(dot(normal, toLamp), 0.0), 1.4) + toLinear(_Bounce.rgb) * rim;
    vec3 mirrored = reflect(vec3(0, 0, -1), normal);
    c = mix(c, toLinear(_Bounce.rgb), (0.05 + 0.6 * rim * rim * rim) * (1.0 - smoothstep(-0.3, 0.1, mirrored.z)));
    color = vec4(sqrt(min(c + lampsIn(mirrored) * (1.0 - MARK_MATT * print.a), 1.0)), 1) * inside(radius - 1.0) * tint.a;
}
