// From the drawn scene to the window: smooth edges, ink in the creases, bloom, richer colours, darker corners.
#include tone.glsl
uniform sampler2D scene;
uniform sampler2D depth;
uniform sampler2D bloom;
uniform float bloomStrength;
uniform vec3 backdrop;
uniform vec2 pixelSize;
uniform vec2 depthRange;      // near and far
uniform float smoothing;      // 0 where the scene was drawn larger than it is shown
in vec2 spot;
out vec4 pixel;

float metresAt(vec2 where)
{
    float share = 2.0 * texture(depth, where).r - 1.0;
    return depthRange.x * depthRange.y / mix(depthRange.y, depthRange.x, share);
}

// 1 on the near side of a step in depth.
float crease()
{
    vec2 across = vec2(pixelSize.x, 0.0), up = vec2(0.0, pixelSize.y);
    float around = metresAt(spot - across) + metresAt(spot + across) + metresAt(spot - up) + metresAt(spot + up);
    return smoothstep(0.12, 0.6, around - 4.0 * metresAt(spot));
}

// Where brightness has a slope, the colour is averaged at right angles to it.
vec3 smoothed()
{
    vec2 rising = 0.5 * pixelSize, falling = vec2(rising.x, -rising.y);
    float one = luminance(texture(scene, spot + rising).rgb - texture(scene, spot - rising).rgb);
    float other = luminance(texture(scene, spot + falling).rgb - texture(scene, spot - falling).rgb);
    vec2 edge = vec2(other - one, one + other);
    vec2 reach = 0.7 * smoothing * pixelSize * edge / (length(edge) + 0.06);
    return 0.5 * (texture(scene, spot + reach).rgb + texture(scene, spot - reach).rgb);
}

void main()
{
    vec3 colour = smoothed();
    float visible = smoothstep(0.04, 0.16, distance(colour, backdrop));   // no line where the fog ends
    colour *= mix(vec3(1.0), vec3(0.48, 0.43, 0.57), crease() * visible);
    colour = enrich(colour + bloomStrength * texture(bloom, spot).rgb);
    pixel = vec4(colour * (1.0 - 0.8 * dot(spot - 0.5, spot - 0.5)), 1.0);
}
