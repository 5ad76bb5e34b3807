/*
 * Writes the start, events, headers and upload requests to the layer's local log under one source
 * name. Questions about the installation and its sessions are answered from the identification
 * instead. Nothing is remembered here between calls.
 */
using System.Globalization;
using Tessary.Platform.Utilities;

namespace Tessary.Platform.Desktop;

/// <summary>Uploads nothing: each call becomes a line of the local log.</summary>
sealed class DesktopAnalyticsLibrary(DesktopLayer layer, IPlatformIdentification identification) : IAnalyticsLibrary
{
    const string Source = "analytics";

    /// <summary>
    /// The context is logged as the application's bundle id, not as the game object. The ordered
    /// dictionary keeps the fields in the sequence given here, and the invariant culture keeps the
    /// count's form the same on every computer.
    /// </summary>
    public void Init(AnalyticsStart start) => layer.Log.Write(Source, "start", new OrderedDictionary<string, string?>
    {
        ["context"] = layer.Application.BundleId,
        ["isDebugBuild"] = start.IsDebugBuild.ToString(),
        ["appId"] = start.AppId,
        ["accountId"] = start.AccountId,
        ["deviceId"] = start.DeviceId,
        ["installId"] = start.InstallId,
        ["firstInstallDate"] = start.FirstInstallDate,
        ["installDate"] = start.InstallDate,
        ["firstInstallVersion"] = start.FirstInstallVersion,
        ["firstInstallBuildNumber"] = start.FirstInstallBuildNumber,
        ["isReinstall"] = start.IsReinstall.ToString(),
        ["sessionCount"] = start.SessionCount.ToString(CultureInfo.InvariantCulture),
    });

    /// <summary>The id stands outside the fields, where no parameter can have the same name.</summary>
    public void LogEvent(string eventId, string[] keys, string?[] values, int count, bool oneTime) =>
        layer.Log.Write(Source, oneTime ? $"one-time event {eventId}" : $"event {eventId}", keys.Zip(values, KeyValuePair.Create).Take(count));

    public void AddHeaderModifier(string key, string? value) => layer.Log.Write(Source, "header", [new(key, value)]);

    /// <summary>
    /// No events are held back for an upload, so the request only leaves a line without fields.
    /// </summary>
    public void TriggerAllEventsUpload() => layer.Log.Write(Source, "upload");

    public bool IsFirstRun() => identification.IsFirstSession;

    public string GetActivationDate() => identification.FirstInstall.GameInstallDate.ToISO8601String();

    public bool IsReinstall() => identification.IsReinstall;

    public int GetSessionCount() => (int)identification.SessionCount;

    public string? GetFirstInstallId() => identification.DeviceId;

    /// <summary>
    /// The build number is a text: "412" gives 412, while null, an empty text, "1.2" or a number
    /// too large for an int gives 0.
    /// </summary>
    public int GetFirstInstallAppVersion() =>
        int.TryParse(identification.FirstInstall.GameBuildNumber, CultureInfo.InvariantCulture, out int build) ? build : 0;

    /// <summary>
    /// The context isn't looked at; the id comes from the identification.
    /// </summary>
    public string GetAdvertisingId(Game context) => identification.AdId;
}
