namespace Tessary.Platform.Attribution;

/// <summary>The time since this was first asked, by the hands of the player's clock: a change of zone moves it.</summary>
public static class FirstInstall
{
    const string Key = "adjust_first_install";

    public static long GetSecondsSinceFirstInstall()
    {
        Preferences preferences = Game.Current.Preferences;
        long now = new DateTimeOffset(Game.Current.Clock.GetLocalNow().DateTime, TimeSpan.Zero).ToUnixTimeSeconds();
        if (preferences.Text(Key).Length == 0)
        {
            preferences.Set(Key, now);
            preferences.Save();
        }
        return now - preferences.Number(Key, fallback: now);
    }

    public static long GetDaysSinceFirstInstall() => GetSecondsSinceFirstInstall() / TimeSpan.SecondsPerDay;
}
