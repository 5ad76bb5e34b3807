namespace CorvaneCore.FixedPoint;

/// <summary>What <see cref="Math"/> is for ordinary numbers.</summary>
public static class FpMath
{
    public static int Sign(Fp32 value) => value.Sign();

    public static Fp32 Sqrt(Fp32 value) => value.Sqrt();

    public static Fp32 Round(Fp32 value) => value.Round();
}
