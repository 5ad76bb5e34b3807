using CorvaneCore.Random;

namespace Vantor.Prototypes.Experiments.Rooms;

/// <summary>The sizes of scattered rooms.</summary>
public static class RandomExtensions
{
    public static Vector2 Gaussian2(float mean, float stdDev) => StaticRandom.Shared.Gaussian2(mean, stdDev);

    /// <summary>Two independent draws from a normal distribution.</summary>
    public static Vector2 Gaussian2(this Random rng, float mean, float stdDev)
    {
        // 1 - u is never 0, whose logarithm is infinite, as long as it is worked out before it is narrowed.
        float u1 = (float)(1 - rng.NextDouble()), u2 = (float)rng.NextDouble();
        (float sine, float cosine) = MathF.SinCos(MathF.Tau * u2);
        return new Vector2(mean) + (new Vector2(cosine, sine) * stdDev * MathF.Sqrt(-2 * MathF.Log(u1)));
    }

    /// <summary>Halves go to the even neighbour.</summary>
    public static Vector2 Round(this Vector2 v) => Vector2.Round(v, MidpointRounding.ToEven);
}
