/*
 * Gets the analytics library from the desktop layer, initializes it in the constructor with data
 * on player, device and install, and then passes events, headers and uploads on to it. Facts about
 * the install are fetched on first read and kept in fields. Text goes through Known, which asks
 * again while the answer is null or blank, whereas flags and numbers are kept from the first
 * answer.
 */
using System.Globalization;
using Tessary.Platform.Desktop;
using Tessary.Platform.Utilities;

namespace Tessary.Platform.Analytics;

/// <summary>Starts the analytics library and calls it. A fact about the install is asked for until it has an answer, and then kept.</summary>
sealed class OsselAndroidLogger : IOsselBinding
{
    // The servers sort games by this, so it stays whatever system the game runs on.
    const string AppIdPrefix = "android-";

    readonly IAnalyticsLibrary _library;
    string? _firstInstallAppVersion, _firstInstallId, _activationDate, _adId;
    bool? _isFirstSession, _isReinstall;
    int? _sessionCount;

    /// <summary>
    /// The identification's CurrentInstall must also implement IInstallInfoInternal, or the cast
    /// below throws.
    /// </summary>
    public OsselAndroidLogger(IPlatformIdentification identification, string osselAppId, bool isDebugBuild)
    {
        DesktopLayer layer = DesktopLayer.Current;
        _library = layer.Library<IAnalyticsLibrary>(() => new DesktopAnalyticsLibrary(layer, identification));

        (IInstallInfo first, var current) = (identification.FirstInstall, (IInstallInfoInternal)identification.CurrentInstall);
        // The prefix is added only where it is missing: "game" becomes "android-game", and
        // "android-game" stays as it is. The comparison is ordinal, so case counts.
        _library.Init(new(
            AndroidCurrentActivity.Instance.Context,
            isDebugBuild,
            osselAppId.StartsWith(AppIdPrefix, StringComparison.Ordinal) ? osselAppId : AppIdPrefix + osselAppId,
            identification.Player.AccountId,
            identification.DeviceId,
            current.GameInstallId,
            first.GameInstallDate.ToISO8601String(),
            current.GameInstallDate.ToISO8601String(),
            first.GameVersion,
            first.GameBuildNumber,
            identification.IsReinstall,
            (int)identification.SessionCount));
    }

    public string? AdId => Known(ref _adId, () => _library.GetAdvertisingId(AndroidCurrentActivity.Instance.Context));
    /// <summary>
    /// Null means not asked yet, so an answer of false is kept just as true is.
    /// </summary>
    public bool IsFirstSession => _isFirstSession ??= _library.IsFirstRun();
    public string? ActivationDate => Known(ref _activationDate, _library.GetActivationDate);
    public bool IsReinstall => _isReinstall ??= _library.IsReinstall();
    public int SessionCount => _sessionCount ??= _library.GetSessionCount();
    public string? FirstInstallId => Known(ref _firstInstallId, _library.GetFirstInstallId);

    public string? FirstInstallAppVersion =>
        Known(ref _firstInstallAppVersion, () => _library.GetFirstInstallAppVersion().ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Splits the dictionary into parallel lists, where equal positions belong together: a=1 and
    /// b=null become (a, b), (1, null) and the count 2. Null parameters give two empty lists and 0.
    /// </summary>
    public void LogEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters, bool oneTime) =>
        _library.LogEvent(eventId, [.. parameters?.Keys ?? []], [.. parameters?.Values ?? []], parameters?.Count ?? 0, oneTime);

    public void SetHeaderModifier(string key, string? value) => _library.AddHeaderModifier(key, value);

    /// <summary>
    /// Runs the callback before returning and doesn't keep it, so it hears true once per call.
    /// </summary>
    public void AddTrackingConsentListener(Action<bool> consentBlock) => consentBlock(true);

    public void TriggerAllEventsUpload() => _library.TriggerAllEventsUpload();

    static string? Known(ref string? fact, Func<string?> fetch) => string.IsNullOrWhiteSpace(fact) ? fact = fetch() : fact;
}
