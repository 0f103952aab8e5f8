uniform vec4 _Zenith = vec4(0.13, 0.47, 0.95, 1);
uniform vec4 _Horizon = vec4(0.72, 0.92, 1, 1);
uniform vec4 _Ground = vec4(0.5, 0.8, 0.98, 1);
uniform vec4 _CloudColor = vec4(1);
uniform float _Clouds = 0.45;
uniform vec4 _Tint = vec4(0.5);
uniform float _Exposure = 1;

in vec3 sight;
out vec4 color;

vec4 hash(vec4 x, vec4 y) {
    vec4 h = fract(x * 0.1031 + y * 0.3711);
    h *= h * 37.3 + fract(y * 0.1137) * 29.1 + 11.0;
    return fract(h * h * 0.31);
}

float noise(vec2 at) {
    vec2 cell = floor(at), part = fract(at);
    part = part * part * (3.0 - 2.0 * part);
    vec4 corners = hash(cell.x + vec4(0, 1, 0, 1), cell.y + vec4(0, 0, 1, 1));
    vec2 rows = mix(corners.xz, corners.yw, part.x);
    return mix(rows.x, rows.y, part.y);
}

void main() {
    vec3 towards = normalize(sight);
    float up = max(towards.y, 0.0);
    float height = 1.0 - (1.0 - up) * (1.0 - up) * (1.0 - up);
    vec3 c = mix(mix(_Horizon.rgb, _Zenith.rgb, height), _Ground.rgb, 1.0 - smoothstep(-0.2, 0.0, towards.y));

    // Clouds lie on a shallow dome. Their thick middles are a little darker than their rims.
    vec2 at = towards.xz / (up + 0.22) * 2.2 + vec2(time * 0.03, 40);
    float thickness = 0.62 * noise(at) + 0.26 * noise(at * 2.3) + 0.12 * noise(at * 5.1) - (0.85 - 0.65 * _Clouds);
    vec3 cloud = mix(_CloudColor.rgb, _CloudColor.rgb * mix(vec3(1), c, 0.4), smoothstep(0.05, 0.3, thickness));
    c = mix(c, cloud, smoothstep(0.0, 0.06, thickness) * smoothstep(0.0, 0.1, up) * _CloudColor.a);

    color = vec4(c * pow(2.0 * _Tint.rgb * _Exposure, vec3(1.0 / 2.2)) * tint.rgb, 1);
}
