/*
 * Keeps a bone's scale, turn and offset apart, so that poses can be mixed before a matrix is made
 * of them.
 */
namespace Vantor.Desktop.Models;

/// <summary>How a bone stands on its parent.</summary>
readonly record struct BonePose(Vector3 Offset, Quaternion Turn, Vector3 Scale)
{
    /// <summary>
    /// Applied from left to right: the offset is neither scaled nor turned.
    /// </summary>
    public Matrix4x4 Matrix => Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Turn) * Matrix4x4.CreateTranslation(Offset);

    public BonePose Towards(BonePose other, float share) => share >= 1
        ? other
        : new(Vector3.Lerp(Offset, other.Offset, share), Quaternion.Lerp(Turn, other.Turn, share), Vector3.Lerp(Scale, other.Scale, share));
}
