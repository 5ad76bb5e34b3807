/*
 * Draws from one System.Random built with the spec's seed, so the same seed and calls give the
 * same numbers.
 */
namespace CorvaneCore.Random;

/// <summary>The runtime's seeded generator.</summary>
public sealed class SystemRandom(SystemRandomSpec spec) : ICorvaneRandom
{
    readonly System.Random _generator = new(spec.Seed);

    public int Next() => _generator.Next();

    public int Next(int maxValue) => _generator.Next(maxValue);

    public int Next(int minValue, int maxValue) => _generator.Next(minValue, maxValue);
}
