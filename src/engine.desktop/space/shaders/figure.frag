out vec4 color;

#if defined(OUTLINE)
in vec3 ink;
void main() { color = vec4(ink, 1) * tint.a; }
#elif defined(DEPTH)
void main() { color = vec4(0); }
#else
in vec3 eyeNormal, toViewer, shadeLight;
in vec4 albedo;
in vec3 surface;

uniform vec4 _RimColor = vec4(0.2, 0.3, 0.42, 1);
uniform float _RimStrength = 0.25;
uniform vec4 _Emission = vec4(0);

#ifdef TEXTURED
in vec2 uv;
uniform sampler2D _BaseMap;
vec3 baseColor() { return grade(albedo.rgb * textureGrad(_BaseMap, fract(uv), dFdx(uv), dFdy(uv)).rgb) * tint.rgb; }
#else
vec3 baseColor() { return albedo.rgb; }
#endif

#ifdef SHADOWED
in vec3 inShadowMap;
uniform sampler2DShadow shadowMap;

// Two filtered samples on the diagonal hide the steps of the shadow map.
float sunshine() {
    vec3 at = vec3(inShadowMap.xy, min(inShadowMap.z - 0.001, 1.0));
    const vec3 apart = vec3(0.0007, 0.0005, 0);
    return 0.5 * (texture(shadowMap, at + apart) + texture(shadowMap, at - apart));
}
#else
float sunshine() { return 1.0; }
#endif

// Metal reflects a bright sky over a dark, warm ground.
vec3 metalColor(vec3 c, vec3 mirrored) {
    float band = 0.85 * smoothstep(-0.25, 0.15, mirrored.y - 0.3 * mirrored.x) + 0.6 * (1.0 - smoothstep(-1.0, -0.5, mirrored.y));
    return mix(c * c * vec3(0.7, 0.45, 0.3), c * 1.15 + 0.12, band);
}

void main() {
    vec3 c = baseColor();
    vec3 normal = normalize(eyeNormal);
    float occlusion = albedo.a, gloss = surface.x, metal = surface.y, glow = surface.z;
    float sun = sunshine();

    // Two soft steps from shade to light. Shade deepens the colour instead of greying it.
    float facing = dot(normal, toLight);
    float lit = (0.6 * smoothstep(-0.05, 0.4, facing) + 0.4 * smoothstep(0.2, 1.0, facing)) * mix(0.15, 1.0, sun);
    vec3 shade = c * mix(c, vec3(1), 0.5) * shadeLight;
    vec3 result = mix(shade, (c * vec3(1.08, 1.04, 0.96) + 0.03) * light.rgb, lit);
    result *= mix(c * vec3(0.5, 0.33, 0.42) + 0.14, vec3(1), occlusion);
    result = mix(result, metalColor(c, reflect(-toViewer, normal)) * (0.5 + 0.5 * occlusion), metal);

    float edge = smoothstep(0.5, 0.85, 1.0 - dot(normal, toViewer));
    float onRight = smoothstep(0.0, 0.7, dot(normal.xy, vec2(0.9, 0.25)));
    result += (c * 0.4 + _RimColor.rgb) * edge * onRight * occlusion * (_RimStrength + gloss);

    float halfway = max(dot(normal, normalize(toLight + toViewer)), 0.0);
    float sheen = halfway * halfway;
    sheen *= sheen;
    sheen *= sheen;
    result += occlusion * sun * gloss * (0.3 * sheen * sheen + gloss * smoothstep(0.975, 0.988, halfway));

    color = vec4(min(mix(result, c, glow) + _Emission.rgb, 1.0), 1) * tint.a;
}
#endif
