using Tessary.Platform.Analytics;

namespace Tessary.Platform.Account.Providers;

/// <summary>Signs the player in with an outside identity, whose id and token the authentication service can check.</summary>
interface ILoginProvider
{
    /// <summary>Whether the service links this provider to the account, as far as this run has heard.</summary>
    bool IsAssociated { get; set; }

    void Login(Action<PlayerInfoFromProvider>? success = null, Action<string>? failure = null);

    bool Logout();

    bool IsLogged();

    bool IsWaitingLoginResponse();

    /// <summary>Whether it works on this kind of computer.</summary>
    bool IsEnabled();

    string? GetUserId();

    string? GetUserToken();

    string? GetProviderName();

    void SetupAnalytics(IAnalytics analytics);
}
