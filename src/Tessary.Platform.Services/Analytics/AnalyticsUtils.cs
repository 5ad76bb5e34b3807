using System.Globalization;
using Tessary.Services;

namespace Tessary.Platform.Analytics;

/// <summary>What older versions of the analytics have left in the preferences. It is here because the core can't see the trusted clock.</summary>
public static class AnalyticsUtils
{
    const string LastSessionKey = "analytics-lastsessiontime";

    /// <summary>Now, if none was noted.</summary>
    public static DateTime LastSession
    {
        get
        {
            string text = Game.Current.Preferences.Text(LastSessionKey, SafeDateTime.UtcNow.ToString(CultureInfo.InvariantCulture));
            return DateTime.TryParse(text, CultureInfo.InvariantCulture, out DateTime noted) ? noted : Game.Current.Clock.GetUtcNow().UtcDateTime;
        }
    }
}
