// The fog of war. Its map holds 0 for never seen, a half for remembered and 1 for in sight.
uniform sampler2D sightMap;
uniform vec3 sightFrame;      // the map's corner in x and z, and 1 / its side
uniform vec3 haze;
uniform vec3 remembered;
uniform vec3 greyWeights;     // of length 1, so equal weights add up to the root of 3

float sightAt(vec3 place) { return textureLod(sightMap, (place.xz - sightFrame.xy) * sightFrame.z, 0.0).r; }

vec3 befog(vec3 light, float sight)
{
    // Never darker than the haze, or a black seam would run along the end of the fog.
    vec3 faded = max(haze, remembered * mix(light, vec3(dot(light, greyWeights) / sqrt(3.0)), 0.6));
    return sight < 0.5 ? mix(haze, faded, smoothstep(0.0, 0.5, sight)) : mix(faded, light, smoothstep(0.5, 1.0, sight));
}
