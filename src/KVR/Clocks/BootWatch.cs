using System.Globalization;

namespace KVR.Clocks;

/// <summary>Notices that the device's clock was set, or the device restarted: both move the time at which it says it was started.</summary>
public abstract class BootWatch(string key)
{
    const int DefaultTimeThreshold = 10;   // seconds

    DateTime _lastTrustableBootTime =
        DateTime.TryParse(Game.Current.Preferences.Text(key), CultureInfo.InvariantCulture, out DateTime stored) ? stored : DateTime.MinValue;

    public static DateTime GetUtcBootTime() => BootTimePlugin.GetUtcBootTime();

    public bool IsDateSameSinceLastValidation() => Math.Abs((_lastTrustableBootTime - GetUtcBootTime()).TotalSeconds) < DefaultTimeThreshold;

    public void ValidateDate()
    {
        _lastTrustableBootTime = GetUtcBootTime();
        Game.Current.Preferences.Set(key, _lastTrustableBootTime.ToString(CultureInfo.InvariantCulture));
    }
}
