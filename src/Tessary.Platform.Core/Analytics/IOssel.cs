namespace Tessary.Platform.Analytics;

/// <summary>The logger that always comes first: the one in front of the analytics library.</summary>
interface IOssel : IAnalyticsLogger
{
    string? AdId { get; }
    bool IsFirstSession { get; }
    string? ActivationDate { get; }
    bool IsReinstall { get; }
    int NumSessions { get; }
    string? FirstInstallId { get; }
    string? FirstInstallAppVersion { get; }

    /// <summary>Sets a value that goes with all later events.</summary>
    void SetHeaderModifier(string key, string? value);

    void AddTrackingConsentListener(Action<bool> consentBlock);

    void TriggerAllEventsUpload();
}
