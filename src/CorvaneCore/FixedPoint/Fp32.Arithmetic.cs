namespace CorvaneCore.FixedPoint;

// Stored fights depend on every bit of these results, including how division rounds.
partial struct Fp32
{
    public static Fp32 operator -(Fp32 value) => new(-value.RawValue);

    public static Fp32 operator +(Fp32 a, Fp32 b) => Saturate((long)a.RawValue + b.RawValue, isNegative: a.RawValue < 0);

    public static Fp32 operator -(Fp32 a, Fp32 b) => Saturate((long)a.RawValue - b.RawValue, isNegative: a.RawValue < 0);

    /// <summary>Rounds toward negative infinity.</summary>
    public static Fp32 operator *(Fp32 a, Fp32 b) => Saturate(((long)a.RawValue * b.RawValue) >> FractionalBits, DifferInSign(a, b));

    /// <summary>Dividing by zero gives the end of the range on the side of the dividend.</summary>
    public static Fp32 operator /(Fp32 a, Fp32 b)
    {
        bool isNegative = DifferInSign(a, b);
        int quotient = b.RawValue == 0 ? InternalOverflow : Divide(Magnitude(a.RawValue), Magnitude(b.RawValue));
        return Saturate(isNegative ? -quotient : quotient, isNegative);
    }

    public int Sign() => int.Sign(RawValue);

    /// <summary>Halves go up: 2.5 to 3, -1.5 to -1.</summary>
    public Fp32 Round() => new((int)long.Clamp(((long)RawValue + RawHalf) & ~FractionalMask, MinIntegral.RawValue, MaxIntegral.RawValue));

    /// <summary>Zero for a negative number.</summary>
    public Fp32 Sqrt()
    {
        if (RawValue <= 0)
            return Zero;

        // Two passes, the upper digits of the root and then its lowest eight bits, keep everything within 32 bits.
        (uint rest, uint root) = ExtractRoot((uint)RawValue, root: 0, firstBit: 1u << (BitOperations.Log2((uint)RawValue) & ~1));
        (rest, root) = rest > FractionalMask
            ? (((rest - root) << FractionalBits) - RawHalf, (root << FractionalBits) + RawHalf)
            : (rest << FractionalBits, root << FractionalBits);
        (rest, root) = ExtractRoot(rest, root, firstBit: 1u << 14);
        return new((int)(rest > root ? root + 1 : root));
    }

    static (uint Remainder, uint Root) ExtractRoot(uint rest, uint root, uint firstBit)
    {
        for (uint bit = firstBit; bit != 0; bit >>= 2)
        {
            uint trial = root + bit;
            root >>= 1;
            if (rest >= trial)
                (rest, root) = (rest - trial, root + bit);
        }
        return (rest, root);
    }

    /// <summary>Long division to one extra bit, which rounds the result. Divisors from 16 up may be off by one raw unit.</summary>
    static int Divide(uint rest, uint divisor)
    {
        int bitsToGo = FractionalBits + 1;
        ulong quotient = 0;
        if (divisor >= 16 * RawOne)
        {
            quotient = rest / ((divisor >> bitsToGo) + 1);
            rest -= (uint)((quotient * divisor) >> bitsToGo);
        }

        for (; (divisor & 0xF) == 0 && bitsToGo >= 4; bitsToGo -= 4)
            divisor >>= 4;

        for (; rest != 0 && bitsToGo >= 0; bitsToGo--)
        {
            int shift = int.Min(BitOperations.LeadingZeroCount(rest), bitsToGo);
            bitsToGo -= shift;
            (uint digits, rest) = uint.DivRem(rest << shift, divisor);
            if (digits > uint.MaxValue >> bitsToGo)
                return InternalOverflow;
            quotient += (ulong)digits << bitsToGo;
            rest <<= 1;
        }
        return (int)((quotient + 1) >> 1);
    }

    static Fp32 Saturate(long raw, bool isNegative) =>
        raw is > InternalOverflow and <= int.MaxValue ? new((int)raw) : isNegative ? MinValue : MaxValue;

    static bool DifferInSign(Fp32 a, Fp32 b) => (a.RawValue ^ b.RawValue) < 0;

    static uint Magnitude(int raw) => (uint)(raw < 0 ? -raw : raw);
}
