#include material.glsl
#include place.glsl
uniform vec4 tint;
#ifdef LIT_BY_PIXEL
out vec4 material;
out vec3 place;
out vec3 facing;
#else
#include shade.glsl
out vec3 shaded;
#endif

void main()
{
    mat3x4 toWorld = placement();
    vec3 there = vec4(point, 1.0) * toWorld;
    vec3 outwards = normalize(vec4(normal, 0.0) * toWorld);
    vec3 colour = paint.rgb * tint.rgb;
    vec4 linear = vec4(colour * colour, 1.0 - paint.a);
#ifdef LIT_BY_PIXEL
    material = linear;
    place = there;
    facing = outwards;
#else
    shaded = shade(linear, there, outwards, 1.0, sightAt(there));
#endif
    gl_Position = toScreen * vec4(there, 1.0);
}
