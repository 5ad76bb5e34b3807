#include material.glsl
uniform vec4 tint;
out vec4 pixel;

#ifdef LIT_BY_PIXEL
#include shade.glsl
uniform sampler2DShadow shadowMap;
uniform mat4 toShadowMap;
in vec4 material;
in vec3 place;
in vec3 facing;

float sunShare(vec3 outwards)
{
    vec3 spot = 0.5 + 0.5 * (toShadowMap * vec4(place + 0.07 * outwards, 1.0)).xyz;
    vec2 stride = 1.4 / vec2(textureSize(shadowMap, 0));
    float lit = 0.0;
    for (int i = 0; i < SHADOW_TAPS * SHADOW_TAPS; i++)
    {
        vec2 offset = vec2(i % SHADOW_TAPS, i / SHADOW_TAPS) - 0.5 * float(SHADOW_TAPS - 1);
        lit += texture(shadowMap, vec3(spot.xy + offset * stride, spot.z - 0.0004));
    }
    vec2 offMiddle = abs(spot.xy - 0.5);
    return mix(lit / float(SHADOW_TAPS * SHADOW_TAPS), 1.0, smoothstep(0.44, 0.5, max(offMiddle.x, offMiddle.y)));
}

// Alpha is the opacity of what is blended. All else keeps 1 minus its glow there, for the finishing pass.
void main()
{
    float sight = sightAt(place);
    if (sight < 0.01)
        discard;
    vec3 outwards = normalize(facing);
    float glow = 0.9 * material.a * smoothstep(0.4, 1.0, sight);
    pixel = vec4(shade(material, place, outwards, sunShare(outwards), sight), tint.a < 1.0 ? tint.a : 1.0 - glow);
}
#else
in vec3 shaded;

void main() { pixel = vec4(shaded, tint.a); }
#endif
