using KVR.Desktop;

namespace KVR;

/// <summary>Where the player is, read anew at each pause and resume. While the game quits there may be no answer.</summary>
public sealed class Region : AutoCreateSingleton<Region>
{
    string? _timeZone, _id, _locale;

    /// <summary>The code of the language.</summary>
    public static string? Locale => Instance?._locale;

    /// <summary>The code of the country.</summary>
    public static string? Id => Instance?._id;

    public static string? TimeZone => Instance?._timeZone;

    protected override void OnCreate() => Refresh();

    protected override void OnApplicationPause(bool isPaused) => Refresh();

    static void Refresh()
    {
        IDeviceInfoRetriever device = DesktopDeviceInfoRetriever.Current;
        if (Instance is { } region)
            (region._id, region._locale, region._timeZone) = (device.GetRegionCode(), device.GetLanguageCode(), device.GetRegionTimezone());
    }
}
