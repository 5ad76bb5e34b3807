namespace Tessary.Platform.Desktop;

/// <summary>What a sign-in with Google Play Games is to ask for.</summary>
public sealed record PlayGamesClientConfiguration
{
    public bool RequestsServerAuthCode { get; private init; }
    public bool RefreshesServerAuthCode { get; private init; }
    public bool RequestsIdToken { get; private init; }
    public IReadOnlyList<string> OauthScopes { get; private init; } = [];

    public PlayGamesClientConfiguration RequestServerAuthCode(bool refresh) =>
        this with { RequestsServerAuthCode = true, RefreshesServerAuthCode = refresh };

    public PlayGamesClientConfiguration RequestIdToken() => this with { RequestsIdToken = true };

    public PlayGamesClientConfiguration AddOauthScope(string scope) => this with { OauthScopes = [.. OauthScopes, scope] };
}
