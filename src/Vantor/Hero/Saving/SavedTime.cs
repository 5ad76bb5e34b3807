namespace Vantor.Hero.Saving;

/// <summary>The clock that the save's points in time, which are Unix seconds, are held against.</summary>
static class SavedTime
{
    public static DateTimeOffset Now => Game.Current.Clock.GetUtcNow();

    /// <summary>Well ahead of now: the device's clock has been set back since.</summary>
    public static bool LiesInFuture(long unixSeconds) => unixSeconds > Now.ToUnixTimeSeconds() + 60;
}
