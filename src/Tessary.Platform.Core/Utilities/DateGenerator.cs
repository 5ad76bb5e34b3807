namespace Tessary.Platform.Utilities;

/// <summary>Reads the clock of the game that made it, from any thread.</summary>
public sealed class DateGenerator : IDateGenerator
{
    readonly TimeProvider _clock = Game.Current.Clock;

    public DateTimeOffset Now => _clock.GetUtcNow();
    public long NowUnixTimeInSeconds => Now.ToUnixTimeSeconds();
}
