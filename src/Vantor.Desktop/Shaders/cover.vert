// One triangle that covers the whole target.
layout(location = 0) in vec3 point;
out vec2 spot;

void main()
{
    spot = 0.5 + 0.5 * point.xy;
    gl_Position = vec4(point, 1.0);
}
