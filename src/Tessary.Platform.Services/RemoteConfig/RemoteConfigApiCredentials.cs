using Tessary.Platform.Desktop;

namespace Tessary.Platform.RemoteConfig;

/// <summary>Where the document is and what opens it. None of it may be logged.</summary>
public readonly struct RemoteConfigApiCredentials(string endpoint, string user, string password)
{
    public string Endpoint => endpoint;
    public string User => user;
    public string Password => password;

    public static RemoteConfigApiCredentials DefaultCredentials(RemoteConfigOptions options)
    {
        PlatformSettings settings = DesktopLayer.Current.Settings;
        ServiceLogin login = options.Options?.Environment is PlatformEnvironment.Production or PlatformEnvironment.Alpha
            ? settings.ProductionRemoteConfig
            : settings.StagingRemoteConfig;
        return new(login.Url, login.User, login.Password);
    }
}
