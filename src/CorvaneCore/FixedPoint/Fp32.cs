namespace CorvaneCore.FixedPoint;

/// <summary>
/// A signed 16.16 fixed-point number that gives the same bits on every machine. Arithmetic never fails: it saturates.
/// An <c>int</c> joins in by its implicit conversion, so only its low 16 bits count.
/// </summary>
public readonly partial struct Fp32 : IEquatable<Fp32>, IComparable<Fp32>, IFormattable
{
    const int FractionalBits = 16;
    const int FractionalMask = 0xFFFF;
    const int RawOne = 1 << FractionalBits;
    const int RawHalf = RawOne / 2;
    const int MaxWhole = short.MaxValue;

    /// <summary>Not a number. Leaving it out makes the range symmetric, so that negating never overflows.</summary>
    const int InternalOverflow = int.MinValue;

    public static readonly Fp32 Zero = new(0);
    public static readonly Fp32 Half = new(RawHalf);
    public static readonly Fp32 One = new(RawOne);
    public static readonly Fp32 MinValue = new(-int.MaxValue);
    public static readonly Fp32 MaxValue = new(int.MaxValue);
    public static readonly Fp32 MinIntegral = new(-MaxWhole * RawOne);
    public static readonly Fp32 MaxIntegral = new(MaxWhole * RawOne);
    public static readonly Fp32 PI = new(205887);
    public static readonly Fp32 E = new(178145);
    public static readonly decimal Precision = 1m / RawOne;

    Fp32(int rawValue) => RawValue = rawValue;

    /// <summary>The number times 65,536.</summary>
    public int RawValue { get; }

    public static implicit operator Fp32(int value) => FromInt(value);
    public static explicit operator Fp32(float value) => FromFloat(value);
    public static explicit operator Fp32(double value) => FromDouble(value);
    public static explicit operator Fp32(decimal value) => FromDecimal(value);
    public static explicit operator int(Fp32 value) => value.ToInt();
    public static explicit operator float(Fp32 value) => value.ToFloat();
    public static explicit operator double(Fp32 value) => value.ToDouble();
    public static explicit operator decimal(Fp32 value) => value.ToDecimal();

    public static bool operator ==(Fp32 a, Fp32 b) => a.RawValue == b.RawValue;
    public static bool operator !=(Fp32 a, Fp32 b) => a.RawValue != b.RawValue;
    public static bool operator <(Fp32 a, Fp32 b) => a.RawValue < b.RawValue;
    public static bool operator <=(Fp32 a, Fp32 b) => a.RawValue <= b.RawValue;
    public static bool operator >(Fp32 a, Fp32 b) => a.RawValue > b.RawValue;
    public static bool operator >=(Fp32 a, Fp32 b) => a.RawValue >= b.RawValue;

    public static Fp32 FromRaw(int rawValue) => new(rawValue);

    public static Fp32 FromInt(int value) => new(value << FractionalBits);

    public static Fp32 FromFloat(float value) => Truncate(value * RawOne);

    public static Fp32 FromDouble(double value) => Truncate(value * RawOne);

    public static Fp32 FromDecimal(decimal value) => new((int)(value * RawOne));

    /// <summary>Rounds to the nearest raw value, where a float would be cut off: 3/10 is not <c>(Fp32)0.3f</c>.</summary>
    public static Fp32 Fraction(int numerator, int denominator) =>
        FromInt(int.Clamp(numerator, -MaxWhole, MaxWhole)) / FromInt(int.Clamp(denominator, -MaxWhole, MaxWhole));

    /// <summary>Cuts the fraction off, toward zero.</summary>
    public int ToInt() => RawValue / RawOne;

    public float ToFloat() => (float)RawValue / RawOne;

    public double ToDouble() => (double)RawValue / RawOne;

    public decimal ToDecimal() => (decimal)RawValue / RawOne;

    public bool Equals(Fp32 other) => this == other;

    public override bool Equals(object? obj) => obj is Fp32 other && this == other;

    public override int GetHashCode() => RawValue;

    public int CompareTo(Fp32 other) => RawValue.CompareTo(other.RawValue);

    // The runtime's cast saturates and turns NaN into 0; only the positive infinity needs telling that it is no number.
    static Fp32 Truncate(double raw) => new(double.IsInfinity(raw) ? InternalOverflow : (int)raw);
}
