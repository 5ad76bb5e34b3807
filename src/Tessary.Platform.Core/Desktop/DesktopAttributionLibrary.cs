/*
 * Writes the start, session parameters, events and opened links to the given local log under one
 * source name. The question about preinstalled packages is the exception, as it throws.
 */
using Tessary.Platform.Attribution;

namespace Tessary.Platform.Desktop;

/// <summary>Tells no advertiser: each call becomes a line of the local log, without the game's own token.</summary>
sealed class DesktopAttributionLibrary(LocalLog log) : IAttributionLibrary
{
    const string Source = "attribution";

    /// <summary>
    /// Throws rather than answer false, so a caller must be ready for the exception.
    /// </summary>
    public bool IsPreinstalledPackage(string packageId) => throw new PlatformNotSupportedException("A desktop can't tell what it came with.");

    public void AddSessionCallbackParameter(string key, string? value) => log.Write(Source, "session parameter", [new(key, value)]);

    public void Start(AttributionConfiguration configuration) =>
        log.Write(Source, "start", [new("environment", configuration.Environment.ToString()), new("deviceId", configuration.ExternalDeviceId)]);

    /// <summary>
    /// Logs the event's token alone; anything else it carries is left out.
    /// </summary>
    public void TrackEvent(AttributionEvent attributionEvent) => log.Write(Source, $"event {attributionEvent.EventToken}");

    public void AppWillOpenUrl(string url) => log.Write(Source, "link", [new("url", url)]);
}
