namespace Tessary.Platform.Desktop;

/// <summary>There is no such library on a desktop: it never starts, nobody is signed in, and a login says so.</summary>
sealed class DesktopFacebookSdk : IFacebookSdk
{
    public bool IsInitialized => false;
    public bool IsLoggedIn => false;
    public FacebookAccessToken? CurrentAccessToken => null;

    public void Init(Action onInitComplete, Action<bool> onVisibilityChanged) { }

    public void ActivateApp() { }

    public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<FacebookLoginResult?> callback) =>
        callback(new() { Error = "Facebook sign-in is not available on a desktop" });

    public void LogOut() { }
}
