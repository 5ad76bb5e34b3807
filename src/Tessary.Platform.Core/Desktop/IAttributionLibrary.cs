using Tessary.Platform.Attribution;

namespace Tessary.Platform.Desktop;

/// <summary>The outside library that tells advertisers what became of an install.</summary>
public interface IAttributionLibrary
{
    /// <summary>Throws on every device that can't tell.</summary>
    bool IsPreinstalledPackage(string packageId);

    void AddSessionCallbackParameter(string key, string? value);

    void Start(AttributionConfiguration configuration);

    void TrackEvent(AttributionEvent attributionEvent);

    void AppWillOpenUrl(string url);
}
