namespace Tessary.Platform.Desktop;

/// <summary>There is no such library on a desktop: it never starts, nobody is signed in, and a login says so.</summary>
sealed class DesktopPlayGamesPlatform : IPlayGamesPlatform
{
    public bool DebugLogEnabled { get; set; }
    public PlayGamesUser? LocalUser => null;

    public void InitializeInstance(PlayGamesClientConfiguration configuration) { }

    public void Activate() { }

    public void Authenticate(Action<bool, string?> callback) => callback(false, "Google Play Games sign-in is not available on a desktop");

    public bool IsAuthenticated() => false;

    public void SignOut() { }
}
