// A figure in one colour, a little swollen for its outline or brought forward for its silhouette.
#include place.glsl
#include tone.glsl
#include sight.glsl
uniform vec3 eye;
uniform vec4 ink;
uniform float thickness;
uniform float advance;
out vec4 shaded;

void main()
{
    mat3x4 toWorld = placement();
    vec3 there = vec4(point, 1.0) * toWorld;
    vec3 outwards = vec4(swell, 0.0) * toWorld;
    shaded = vec4(develop(befog(ink.rgb, sightAt(there))), ink.a);
    // A bone that has shrunk to nothing leaves no speck of ink behind.
    there += thickness * outwards / max(length(outwards), 0.5) + advance * normalize(eye - there);
    gl_Position = toScreen * vec4(there, 1.0);
}
