using Tessary.Platform.CloudSave;

namespace Tessary.Platform;

/// <summary>The services whose interfaces may still change.</summary>
public interface IPlatformExperimental
{
    IPlatformCloudSave CloudSave { get; }
    IPlayerProfileManager PlayerProfileManager { get; }
}
