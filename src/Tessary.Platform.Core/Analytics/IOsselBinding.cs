/*
 * Mirrors the calls of IOssel, whose implementation forwards to it, except that the session number
 * is SessionCount here and NumSessions there, and LogEvent needs all its arguments.
 */
namespace Tessary.Platform.Analytics;

/// <summary>The way from <see cref="IOssel"/> into the analytics library.</summary>
interface IOsselBinding
{
    string? AdId { get; }
    bool IsFirstSession { get; }
    string? ActivationDate { get; }
    bool IsReinstall { get; }
    int SessionCount { get; }
    string? FirstInstallId { get; }
    string? FirstInstallAppVersion { get; }

    void LogEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters, bool oneTime);

    void SetHeaderModifier(string key, string? value);

    void AddTrackingConsentListener(Action<bool> consentBlock);

    void TriggerAllEventsUpload();
}
