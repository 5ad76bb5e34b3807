namespace CorvaneCore.Random;

/// <summary>The one unseeded generator of the running game. Tests and the bot seed it to make a whole run repeatable.</summary>
public sealed class StaticRandom : ICorvaneRandom
{
    StaticRandom() { }

    public static StaticRandom Instance { get; } = new();

    public static StaticRandomSpec Spec { get; } = new();

    /// <summary>For picks and fractions. Don't keep it: seeding replaces it, and each game has its own.</summary>
    public static System.Random Shared => Game.Nearest?.State<Source>().Generator ?? System.Random.Shared;

    public static void Seed(int seed) => Game.Current.State<Source>().Generator = new(seed);

    public int Next() => Shared.Next();

    public int Next(int maxValue) => Shared.Next(maxValue);

    public int Next(int minValue, int maxValue) => Shared.Next(minValue, maxValue);

    sealed class Source
    {
        public System.Random Generator { get; set; } = new();
    }
}
