namespace Tessary.Platform.Desktop;

/// <summary>Who is signed in with Facebook, and the secret that proves it.</summary>
public sealed class FacebookAccessToken(string userId, string text)
{
    public string UserId => userId;
    public string Text => text;
}
