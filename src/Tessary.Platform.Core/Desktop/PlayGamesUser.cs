namespace Tessary.Platform.Desktop;

/// <summary>Who is signed in with Google Play Games, and the secret that proves it.</summary>
public sealed class PlayGamesUser(string id, string idToken, string email)
{
    public string Id => id;
    public string IdToken => idToken;
    public string Email => email;
}
