/*
 * Initialize builds the configuration, registers the device id, starts the attribution library and
 * only then sets Instance and IsInitialized. For a game that came with the device, XiaomiValidator
 * and TrackerOf together settle which tracker is the default. Events and opened links go straight
 * to the library.
 */
using Tessary.Platform.Desktop;

namespace Tessary.Platform.Attribution;

/// <summary>Starts the attribution library under the device's id, and hands it the events.</summary>
sealed class Adjust : IAdjust, IAdjustInternal
{
    const string AnalyticsFIUKey = "fiu";

    readonly IAttributionLibrary _library =
        DesktopLayer.Current.Library<IAttributionLibrary>(() => new DesktopAttributionLibrary(DesktopLayer.Current.Log));

    /// <summary>
    /// RetrieveAdjustOptions sets this as a side effect, so it holds the enum's zero until
    /// Initialize runs.
    /// </summary>
    public AttributionLogLevel AdjustOwnLogLevel { get; private set; }
    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized { get; private set; }
    public IAdjust? Instance { get; private set; }

    public void Initialize(AdjustOptions options, IPlatformIdentification identification)
    {
        (AttributionEnvironment environment, AttributionLogLevel logLevel) = RetrieveAdjustOptions();
        // Also false when the question fails, because the validator catches the exception;
        // DefaultTracker then stays null.
        bool cameWithDevice = new XiaomiValidator(_library, identification.BundleId).IsPreInstall();
        var configuration = new AttributionConfiguration(options.Token, environment, logLevel)
        {
            ExternalDeviceId = identification.DeviceId,
            DefaultTracker = cameWithDevice ? TrackerOf(AndroidManufacturer.Xiaomi, options) : null,
            IsSKAdNetworkHandlingDeactivated = true,
            IsPreinstallTrackingEnabled = true,
        };
        // Added before Start, so the library already has the parameter when it starts.
        _library.AddSessionCallbackParameter(AnalyticsFIUKey, identification.DeviceId);
        _library.Start(configuration);
        Log.Info("Adjust initialized");
        (Instance, IsInitialized) = (this, true);
    }

    public void LogEvent(AttributionEvent adjustEvent) => _library.TrackEvent(adjustEvent);

    public void LogEvent(string eventId) => LogEvent(new AttributionEvent(eventId));

    public void AppWillOpen(string url) => _library.AppWillOpenUrl(url);

    /// <summary>Only the maker's first entry counts, even if it names no tracker.</summary>
    static string? TrackerOf(AndroidManufacturer maker, AdjustOptions options)
    {
        // Case is ignored. If "xiaomi" with an empty tracker precedes "Xiaomi" with a filled one,
        // the first is taken and the result is null.
        PreInstallTrackerData? entry = options.PreInstallTrackers?.FirstOrDefault(
            candidate => string.Equals(candidate.Manufacturer, maker.ToString(), StringComparison.OrdinalIgnoreCase));
        // Without a match FirstOrDefault yields a default struct, whose Tracker is null, so that
        // case ends as null too.
        return entry?.Tracker is { Length: > 0 } tracker ? tracker : null;
    }

    (AttributionEnvironment, AttributionLogLevel) RetrieveAdjustOptions() =>
        (AttributionEnvironment.Production, AdjustOwnLogLevel = AttributionLogLevel.Suppress);
}
