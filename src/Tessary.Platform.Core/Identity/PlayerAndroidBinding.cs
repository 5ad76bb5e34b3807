using Tessary.Platform.Desktop;

namespace Tessary.Platform.Identity;

/// <summary>Names the player after his device.</summary>
public sealed class PlayerAndroidBinding : IPlayerNativeBinding
{
    readonly IPlatformLibrary _library = DesktopLayer.Current.Platform;

    public string PlayerName => _library.DeviceName;
}
