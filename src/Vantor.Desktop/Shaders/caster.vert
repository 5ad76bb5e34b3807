// Only depth counts for what casts a shadow.
#include place.glsl

void main() { gl_Position = toScreen * vec4(vec4(point, 1.0) * placement(), 1.0); }
