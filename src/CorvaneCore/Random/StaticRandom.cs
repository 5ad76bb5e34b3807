namespace CorvaneCore.Random;

/// <summary>The running game's generator for all that has no seed of its own. Tests and the bot seed it to choose a run.</summary>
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
        // Without a window it begins alike every time, so that no test passes or fails by chance.
        public System.Random Generator { get; set; } = Game.Nearest is HeadlessGame ? new(Seed: 0) : new();
    }
}
