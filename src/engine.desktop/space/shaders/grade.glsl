// The colour values that materials of figures and scenery share.
uniform vec4 _BaseColor = vec4(1);
uniform float _Brightness = 1;
uniform float _Contrast = 1;
uniform float _Saturation = 1;

// The base map's tiling, then its offset.
uniform vec4 mapping;

vec3 grade(vec3 c) {
    // Brightness is linear, and these colours are gamma encoded.
    c *= _BaseColor.rgb * pow(_Brightness, 1.0 / 2.2);
    c = mix(vec3(dot(c, vec3(0.299, 0.587, 0.114))), c, _Saturation);
    return clamp(mix(vec3(0.5), c, _Contrast), 0.0, 1.0);
}

