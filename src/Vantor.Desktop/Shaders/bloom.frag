// Spreads light along one direction. The first pass takes from the scene only what glows or is nearly white.
uniform sampler2D source;
uniform vec2 direction;
in vec2 spot;
out vec4 pixel;

vec3 lightAt(vec2 where)
{
    vec4 found = texture(source, where);
#ifdef FIRST
    return found.rgb * (1.0 - found.a + 1.2 * max(max(found.r, max(found.g, found.b)) - 0.82, 0.0));
#else
    return found.rgb;
#endif
}

void main()
{
    vec4 sum = vec4(0.0);
    for (int i = -4; i <= 4; i++)
        sum += exp(-0.125 * float(i * i)) * vec4(lightAt(spot + float(i) * direction), 1.0);
    pixel = sum / sum.a;
}
