// Where a vertex is in the world. Scenery is there already; a figure is put there by its bones, three rows of a matrix each.
layout(location = 0) in vec3 point;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec3 swell;
layout(location = 3) in vec4 paint;
uniform mat4 toScreen;

#ifdef FIGURE
layout(location = 4) in vec4 bones;
layout(location = 5) in vec4 weights;
uniform vec4 boneRows[3 * MOST_BONES];

mat3x4 boneAt(float number)
{
    int row = 3 * int(number);
    return mat3x4(boneRows[row], boneRows[row + 1], boneRows[row + 2]);
}

mat3x4 placement()
{
    vec3 share = weights.xyz / (weights.x + weights.y + weights.z);
    return boneAt(bones.x) * share.x + boneAt(bones.y) * share.y + boneAt(bones.z) * share.z;
}
#else
mat3x4 placement() { return mat3x4(1.0); }
#endif
