/*
 * Stores each part in steps of 1/127, so 0.5 becomes 64 and reads back as 0.504.
 */
using System.Runtime.InteropServices;

namespace Vantor.Desktop.Graphics;

/// <summary>A vector of length 1 in four bytes.</summary>
[StructLayout(LayoutKind.Sequential, Size = 4)]
readonly record struct Direction(sbyte X, sbyte Y, sbyte Z)
{
    public Vector3 Vector => new Vector3(X, Y, Z) / sbyte.MaxValue;

    public static Direction Of(Vector3 vector)
    {
        // Normalizing keeps the steps within -127..127, which fits an sbyte.
        Vector3 steps = Vector3.Round(Vector3.Normalize(vector) * sbyte.MaxValue);
        return new((sbyte)steps.X, (sbyte)steps.Y, (sbyte)steps.Z);
    }
}
