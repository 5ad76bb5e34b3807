namespace Tessary.Platform.Desktop;

/// <summary>Holds the remote configuration for native libraries.</summary>
public interface IRemoteConfigWrapper
{
    void Init(Game context);

    void SetData(string document);
}
