namespace CorvaneCore.Random;

/// <summary>The generator of fights: xoshiro128**, whose sequence belongs to us and never changes with the runtime.</summary>
public sealed class CorvaneRandom : ICorvaneRandom
{
    const uint SeedMultiplier = 1812433253;

    uint _s0, _s1, _s2, _s3;

    public CorvaneRandom(CorvaneRandomSpec spec)
    {
        _s0 = (uint)spec.Seed;
        _s1 = _s0 * SeedMultiplier + 1;
        _s2 = _s1 * SeedMultiplier + 1;
        _s3 = _s2 * SeedMultiplier + 1;
    }

    public int Next()
    {
        uint value;
        do
            value = NextUInt32() >> 1;
        while (value == int.MaxValue);
        return (int)value;
    }

    /// <summary>Draws even when there is nothing to choose.</summary>
    public int Next(int maxValue) => (int)Below((uint)maxValue);

    public int Next(int minValue, int maxValue) => minValue + Next(maxValue - minValue);

    public long NextInt64() => NextInt64(long.MaxValue);

    /// <summary>From 2 to the 31st up it takes two draws, where a range between two limits still does with one.</summary>
    public long NextInt64(long maxValue) => maxValue <= int.MaxValue ? Below((uint)maxValue) : FarBelow((ulong)maxValue);

    public long NextInt64(long minValue, long maxValue)
    {
        ulong range = (ulong)(maxValue - minValue);
        return minValue + (range <= uint.MaxValue ? Below((uint)range) : FarBelow(range));
    }

    public double NextDouble() => double.ScaleB(NextUInt64() >> 11, -53);

    public float NextSingle() => float.ScaleB(NextUInt32() >> 8, -24);

    /// <summary>Scales a draw to the range, and draws again in the rare cases that would favour some results.</summary>
    uint Below(uint range)
    {
        ulong product;
        do
            product = (ulong)range * NextUInt32();
        while ((uint)product < range && (uint)product < (0u - range) % range);
        return (uint)(product >> 32);
    }

    long FarBelow(ulong range)
    {
        int unusedBits = BitOperations.LeadingZeroCount(range - 1);
        ulong value;
        do
            value = NextUInt64() >> unusedBits;
        while (value >= range);
        return (long)value;
    }

    ulong NextUInt64() => (ulong)NextUInt32() << 32 | NextUInt32();

    uint NextUInt32()
    {
        uint result = uint.RotateLeft(_s1 * 5, 7) * 9;
        uint shifted = _s1 << 9;
        _s2 ^= _s0;
        _s3 ^= _s1;
        _s1 ^= _s2;
        _s0 ^= _s3;
        _s2 ^= shifted;
        _s3 = uint.RotateLeft(_s3, 11);
        return result;
    }
}
