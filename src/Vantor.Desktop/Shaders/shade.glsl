// The colour of a painted surface, for a vertex or for a pixel.
#include tone.glsl
#include sight.glsl
uniform vec3 sky;
uniform vec3 bounce;
uniform vec3 sun;
uniform vec3 towardsSun;
uniform vec3 eye;
uniform vec4 flash;
uniform int lampCount;
uniform vec4 lamps[2 * MOST_LAMPS];   // in pairs: place and 1 / range squared; colour

vec3 lamplight(vec3 place, vec3 facing)
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < lampCount; i++)
    {
        vec4 lamp = lamps[2 * i];
        vec3 toLamp = lamp.xyz - place;
        float squared = dot(toLamp, toLamp) + 1e-4;
        float left = max(1.0 - squared * lamp.w, 0.0);
        float wrapped = max(0.25 + 0.75 * dot(facing, toLamp) * inversesqrt(squared), 0.0);   // reaches a little round the edge
        sum += left * left * wrapped * lamps[2 * i + 1].rgb;
    }
    return sum;
}

// The material is a linear colour and its glow.
vec3 shade(vec4 material, vec3 place, vec3 facing, float sunShare, float sight)
{
    vec3 arriving = mix(bounce, sky, 0.5 + 0.5 * facing.y) + sunShare * max(dot(facing, towardsSun), 0.0) * sun + lamplight(place, facing);
    vec3 leaving = material.rgb * mix(arriving, vec3(1.5), material.a);
#ifdef FIGURE
    float grazing = 1.0 - clamp(dot(facing, normalize(eye - place)), 0.0, 1.0);
    leaving += grazing * grazing * grazing * (sky + 0.35 * sun);
    leaving = mix(leaving, 1.2 * flash.rgb * flash.rgb, flash.a);
#endif
    return develop(befog(leaving, sight));
}
