/*
 * Split and Join give XyJsonConverter the vector's two parts and must agree on their order, or
 * coordinates would swap.
 */
using CorvaneCore.FixedPoint;

namespace Vantor.Backend.Services.Dotnet.Logic.Serialization;

/// <summary>A fixed-point vector on the wire.</summary>
sealed class Fp32Vector2JsonConverter : XyJsonConverter<Fp32Vector2, Fp32>
{
    protected override (Fp32 X, Fp32 Y) Split(Fp32Vector2 vector) => (vector.X, vector.Y);

    protected override Fp32Vector2 Join(Fp32 x, Fp32 y) => new(x, y);
}
