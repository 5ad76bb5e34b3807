/*
 * Completes initialization and login within the call itself, so a test has to set Result and
 * SignsIn before it starts a login, and can read Calls right after it.
 */
using Tessary.Platform.Desktop;

namespace Tessary.Platform.Tests.Account;

/// <summary>A sign-in library whose screen ends as the test says. Unless told otherwise, "fb-7" signs in.</summary>
sealed class ScriptedFacebook : IFacebookSdk
{
    public FacebookLoginResult? Result { get; set; } = new() { RawResult = "ok", AccessToken = new("fb-7", "a+b&c") };
    public bool SignsIn { get; set; } = true;
    public List<string> Calls { get; } = [];

    public bool IsInitialized => false;
    public bool IsLoggedIn => CurrentAccessToken is not null;
    public FacebookAccessToken? CurrentAccessToken { get; private set; }

    public void Init(Action onInitComplete, Action<bool> onVisibilityChanged) => onInitComplete();

    public void ActivateApp() => Calls.Add("activate");

    public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<FacebookLoginResult?> callback)
    {
        Calls.Add(string.Join(' ', permissions));
        // With SignsIn false the callback still delivers a token, while IsLoggedIn stays false.
        // That separates what the result says from who is signed in.
        CurrentAccessToken = SignsIn ? Result?.AccessToken : null;
        callback(Result);
    }

    public void LogOut() => CurrentAccessToken = null;
}
