/*
 * Does component-wise arithmetic on pairs of fixed-point numbers, so results have the same bits on
 * every machine. X and Y saturate separately, which can change a vector's direction near the ends
 * of the range.
 */
namespace CorvaneCore.FixedPoint;

/// <summary>A place or a step in the plane of a fight.</summary>
public readonly record struct Fp32Vector2(Fp32 X, Fp32 Y)
{
    public Fp32Vector2(Fp32 both) : this(both, both) { }

    public static Fp32Vector2 Zero => default;
    public static Fp32Vector2 UnitX => new(Fp32.One, Fp32.Zero);
    public static Fp32Vector2 UnitY => new(Fp32.Zero, Fp32.One);

    public static Fp32Vector2 operator +(Fp32Vector2 a, Fp32Vector2 b) => new(a.X + b.X, a.Y + b.Y);
    public static Fp32Vector2 operator -(Fp32Vector2 a, Fp32Vector2 b) => new(a.X - b.X, a.Y - b.Y);
    public static Fp32Vector2 operator *(Fp32Vector2 vector, Fp32 factor) => new(vector.X * factor, vector.Y * factor);
    public static Fp32Vector2 operator /(Fp32Vector2 vector, Fp32 divisor) => new(vector.X / divisor, vector.Y / divisor);

    /// <summary>
    /// Each component is cut toward zero to a multiple of 1/65,536.
    /// </summary>
    public static Fp32Vector2 FromVector2(Vector2 from) => new(Fp32.FromFloat(from.X), Fp32.FromFloat(from.Y));

    /// <summary>
    /// For 181 and 0 this is 32,761; 182 would need 33,124 and saturates just below 32,768.
    /// </summary>
    public Fp32 LengthSquared() => X * X + Y * Y;

    /// <summary>At most about 181, where the squares saturate.</summary>
    public Fp32 Length() => LengthSquared().Sqrt();

    /// <summary>
    /// The explicit calls matter: plain interpolation would pick the format for players, with one
    /// decimal at most.
    /// </summary>
    public override string ToString() => $"X: {X.ToString()}, Y: {Y.ToString()}";
}
