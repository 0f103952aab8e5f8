uniform vec4 vectors[13];
uniform vec4 _DepthGradientShallow = vec4(0.5, 0.95, 0.88, 1);
uniform vec4 _DepthGradientDeep = vec4(0.05, 0.5, 0.88, 1);
uniform vec4 _FoamColor = vec4(1);
uniform vec4 _HorizonColor = vec4(0.62, 0.86, 1, 0.8);
uniform float _DeepAt = 5;
uniform float _WaveSize = 1;
uniform float _Flow = 0;

in vec2 place;
in vec3 fromViewer;
out vec4 color;

// Close to a sine with a period of 1, at a part of the cost on a software rasteriser.
vec2 wave(vec2 at) {
    vec2 saw = fract(at) * 2.0 - 1.0;
    return 4.0 * saw * (abs(saw) - 1.0);
}

float toShore() {
    float nearest = 1000.0;
    for (int i = 1; i <= int(vectors[0].z); i++) {
        float next = length(place - vectors[i].xy) - vectors[i].z;
        float melt = max(0.4 - abs(next - nearest), 0.0);
        nearest = min(nearest, next) - melt * melt * 0.625;
    }
    return nearest;
}

// A line about so wide around 0, which fades where it would be thinner than a pixel.
float line(float distance, float width) {
    float blur = fwidth(distance);
    return (1.0 - smoothstep(width * 0.4, width + blur, abs(distance))) * width / (width + blur);
}

void main() {
    vec2 at = (place - vec2(_Flow * time, 0)) / _WaveSize;
    vec2 bent = at * 0.35 + 0.11 * wave(at.yx * 0.37 + time * 0.11) + 0.05 * wave(at.yx * 0.66 - time * vec2(0.17, 0.13));
    vec2 swell = wave(bent * vec2(1, 1.5) + time * vec2(0.04, -0.05));
    float net = swell.x * swell.y;
    float shore = toShore() / _WaveSize + 0.035 * net;

    float depth = clamp(shore * _WaveSize / _DeepAt, 0.0, 1.0);
    depth = 1.0 - (1.0 - depth) * (1.0 - depth) * (1.0 - depth);
    vec3 c = mix(_DepthGradientShallow.rgb, _DepthGradientDeep.rgb, depth);
    float steep = -normalize(fromViewer).y;
    c += (0.13 * line(net, 0.13) + 0.02 * swell.y) * smoothstep(0.03, 0.4, steep);

    // The surf line swells and ebbs; a broken ring of foam runs in towards it.
    float surf = 0.17 + 0.06 * wave(vec2(time * 0.3)).x;
    float ringAge = fract(time * 0.3 + 0.25);
    float ring = line(shore - mix(0.95, surf, ringAge), 0.04) * smoothstep(0.0, 0.5, ringAge) * smoothstep(-0.7, 0.1, swell.x + swell.y);
    float foam = max(clamp((surf - shore) / max(fwidth(shore), 0.01), 0.0, 1.0), 0.8 * ring);
    c = mix(c, _FoamColor.rgb, foam * _FoamColor.a);

    float grazing = 1.0 - smoothstep(0.0, 0.22, steep);
    color = vec4(mix(c, _HorizonColor.rgb, _HorizonColor.a * grazing * grazing) * tint.rgb, 1);
}
