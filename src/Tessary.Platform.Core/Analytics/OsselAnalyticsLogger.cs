/*
 * Forwards each IOssel call to a single IOsselBinding and keeps no state but that reference. The
 * choice of constructor decides the binding: one creates an OsselAndroidLogger, whose own
 * constructor starts the library, and the other takes a binding that its caller has made ready.
 * Facts about the install are read from the binding each time, so any caching is the binding's
 * affair.
 */
namespace Tessary.Platform.Analytics;

/// <inheritdoc cref="IOssel"/>
sealed class OsselAnalyticsLogger : IOssel
{
    readonly IOsselBinding _osselNativeLogger;

    /// <summary>Starts the analytics library.</summary>
    public OsselAnalyticsLogger(IPlatformIdentification identification, string osselAppId, bool isDebugBuild) =>
        _osselNativeLogger = new OsselAndroidLogger(identification, osselAppId, isDebugBuild);

    /// <summary>Takes a binding that is started already, and so has no use for the other two.</summary>
    public OsselAnalyticsLogger(string osselAppId, bool isDebugBuild, IOsselBinding osselBinding) => _osselNativeLogger = osselBinding;

    public string? AdId => _osselNativeLogger.AdId;
    public bool IsFirstSession => _osselNativeLogger.IsFirstSession;
    public string? ActivationDate => _osselNativeLogger.ActivationDate;
    public bool IsReinstall => _osselNativeLogger.IsReinstall;
    public int NumSessions => _osselNativeLogger.SessionCount;
    public string? FirstInstallId => _osselNativeLogger.FirstInstallId;
    public string? FirstInstallAppVersion => _osselNativeLogger.FirstInstallAppVersion;

    public void SetHeaderModifier(string key, string? value) => _osselNativeLogger.SetHeaderModifier(key, value);

    public void AddTrackingConsentListener(Action<bool> consentBlock) => _osselNativeLogger.AddTrackingConsentListener(consentBlock);

    public void TriggerAllEventsUpload() => _osselNativeLogger.TriggerAllEventsUpload();

    /// <summary>
    /// The defaults are settled here, as the binding has none: LogEvent with only an id arrives
    /// there with null parameters and false.
    /// </summary>
    public void LogEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters = null, bool oneTime = false) =>
        _osselNativeLogger.LogEvent(eventId, parameters, oneTime);
}
