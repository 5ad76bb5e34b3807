namespace Tessary.Platform.Desktop;

/// <summary>How Facebook's sign-in screen was left.</summary>
public sealed class FacebookLoginResult
{
    public string? Error { get; init; }
    public bool IsCancelled { get; init; }
    public string? RawResult { get; init; }
    public FacebookAccessToken? AccessToken { get; init; }
}
