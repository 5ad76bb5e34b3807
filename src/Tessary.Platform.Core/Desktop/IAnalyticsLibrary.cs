namespace Tessary.Platform.Desktop;

/// <summary>The outside library that stores and uploads analytics events.</summary>
public interface IAnalyticsLibrary
{
    void Init(AnalyticsStart start);

    void LogEvent(string eventId, string[] keys, string?[] values, int count, bool oneTime);

    /// <summary>Sets a value that goes with all later events.</summary>
    void AddHeaderModifier(string key, string? value);

    void TriggerAllEventsUpload();

    bool IsFirstRun();

    string? GetActivationDate();

    bool IsReinstall();

    int GetSessionCount();

    string? GetFirstInstallId();

    int GetFirstInstallAppVersion();

    string? GetAdvertisingId(Game context);
}
