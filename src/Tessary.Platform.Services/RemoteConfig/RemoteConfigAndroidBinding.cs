using Tessary.Platform.Desktop;
using Tessary.Platform.Utilities;

namespace Tessary.Platform.RemoteConfig;

/// <summary>The calls of the phone's version, made on the desktop layer.</summary>
public sealed class RemoteConfigAndroidBinding : INativeRemoteConfigBinding
{
    readonly IRemoteConfigWrapper _remoteConfigWrapper =
        DesktopLayer.Current.Library<IRemoteConfigWrapper>(() => new DesktopRemoteConfigWrapper(DesktopLayer.Current.Log));

    public RemoteConfigAndroidBinding() => _remoteConfigWrapper.Init(AndroidCurrentActivity.Instance.Context);

    public string PlatformIdentifier => "android";

    public void UpdateData(string newData) => _remoteConfigWrapper.SetData(newData);
}
