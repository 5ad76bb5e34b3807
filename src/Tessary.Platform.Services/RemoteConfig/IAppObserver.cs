namespace Tessary.Platform.RemoteConfig;

/// <summary>Whom the <see cref="RemoteConfigListener"/> tells.</summary>
public interface IAppObserver
{
    void OnStart();

    void OnPause(bool isPaused);
}
