using Tessary.Platform.Desktop;

namespace Tessary.Platform.Identity;

/// <summary>What the running game has said of itself.</summary>
public sealed class GameData : IGameData
{
    readonly ApplicationInfo _application = DesktopLayer.Current.Application;

    public string Version => _application.Version;
    public string BundleId => _application.BundleId;
}
