// From amounts of light to colours on the screen.
vec3 shoulder(vec3 light) { return light * (0.9 * light + 0.3) / (light * (0.85 * light + 0.62) + 0.12); }

// Mostly the brightest channel decides how much all three are pressed, so that firelight stays orange.
vec3 expose(vec3 light)
{
    float brightest = max(1e-4, max(light.r, max(light.g, light.b)));
    return sqrt(clamp(0.75 * light * shoulder(vec3(brightest)) / brightest + 0.25 * shoulder(light), 0.0, 1.0));
}

float luminance(vec3 colour) { return dot(colour, vec3(0.3, 0.55, 0.15)); }

vec3 enrich(vec3 colour)
{
    vec3 vivid = clamp(colour + 0.12 * (colour - luminance(colour)), 0.0, 1.0);
    return mix(vivid, smoothstep(0.0, 1.0, vivid), 0.25);
}

// Where a finishing pass follows, that one enriches the whole picture.
vec3 develop(vec3 light)
{
#ifdef FINISHED
    return expose(light);
#else
    return enrich(expose(light));
#endif
}
