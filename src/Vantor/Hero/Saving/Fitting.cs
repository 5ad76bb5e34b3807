using System.Runtime.CompilerServices;
using CorvaneCore.Logging;

namespace Vantor.Hero.Saving;

/// <summary>Brings what a save holds into the range that the game can play with, and logs each change.</summary>
sealed class Fitting
{
    /// <summary>No life counts this far, and sums of such counts don't overflow.</summary>
    const int MostCounted = 1_000_000;

    /// <summary>In Unix seconds, with room for the waits that are added to a time or taken from it.</summary>
    static readonly long
        EarliestTime = DateTimeOffset.MinValue.AddYears(1).ToUnixTimeSeconds(),
        LatestTime = DateTimeOffset.MaxValue.AddYears(-1).ToUnixTimeSeconds();

    public bool HasLeftOutParts { get; private set; }

    public void LeaveOut(string what)
    {
        LogManager.GetLogger<PlayerState>().LogWarning($"The save doesn't fit the tables. {what}");
        HasLeftOutParts = true;
    }

    public T Between<T>(T value, T least, T most, [CallerArgumentExpression(nameof(value))] string name = "") where T : INumber<T> =>
        Change(value, T.Clamp(value, least, most), name);

    /// <summary>Coins, tokens and points, which stop at their top by themselves.</summary>
    public int Balance(int value, [CallerArgumentExpression(nameof(value))] string name = "") => Between(value, 0, int.MaxValue, name);

    /// <summary>One that is too high is put well below the top, or its next step would be too high again.</summary>
    public int Count(int value, [CallerArgumentExpression(nameof(value))] string name = "") =>
        Change(value, value > MostCounted ? MostCounted / 2 : Math.Max(value, 0), name);

    public long Time(long value, [CallerArgumentExpression(nameof(value))] string name = "") => Between(value, EarliestTime, LatestTime, name);

    public T Change<T>(T saved, T fitted, string name)
    {
        if (!EqualityComparer<T>.Default.Equals(saved, fitted))
            LeaveOut($"{name} can't be {saved}, and becomes {fitted}.");
        return fitted;
    }
}
