using System.Globalization;

namespace Tessary.Platform.Desktop;

/// <summary>No native library reads the document here: the local log gets its length.</summary>
sealed class DesktopRemoteConfigWrapper(LocalLog log) : IRemoteConfigWrapper
{
    public void Init(Game context) { }

    public void SetData(string document) =>
        log.Write("remote configuration", "document", [new("length", document.Length.ToString(CultureInfo.InvariantCulture))]);
}
