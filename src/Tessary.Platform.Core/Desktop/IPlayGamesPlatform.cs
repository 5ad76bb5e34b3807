namespace Tessary.Platform.Desktop;

/// <summary>What the Google Play Games login provider asks of that service's library. It calls back on the main thread.</summary>
public interface IPlayGamesPlatform
{
    bool DebugLogEnabled { get; set; }

    /// <summary>Who is signed in, if anybody.</summary>
    PlayGamesUser? LocalUser { get; }

    void InitializeInstance(PlayGamesClientConfiguration configuration);

    void Activate();

    /// <param name="callback">Hears whether somebody is signed in now, and else why not.</param>
    void Authenticate(Action<bool, string?> callback);

    bool IsAuthenticated();

    void SignOut();
}
