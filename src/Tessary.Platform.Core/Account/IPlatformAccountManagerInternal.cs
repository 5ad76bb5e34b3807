using Tessary.Platform.Analytics;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Account;

/// <summary>The account manager as the platform's other services see it.</summary>
public interface IPlatformAccountManagerInternal : IPlatformAccountManager
{
    /// <summary>Follows the callback of every creation or authentication that worked, so it can come more than once.</summary>
    event Action? OnAuthenticated;

    event Action<IPlatformAccountError>? OnFailedToAuthenticate;

    AuthenticationStatus AuthenticationStatus { get; }

    /// <summary>That of the last creation or authentication that worked.</summary>
    IPlayerAccount? Account { get; }

    IPlatformLogger? Logger { get; set; }

    void Create(Action<ICreateResponse>? success = null, Action<IPlatformAccountCreationError>? fail = null);

    void Authenticate(Action<IAuthenticateResponse>? success = null, Action<IPlatformAccountAuthenticationError>? fail = null);

    /// <summary>Hands analytics to the login providers.</summary>
    void SetupAnalytics(IAnalytics analytics);

    /// <summary>From now on, changes of the account are reported.</summary>
    void EnableAnalytics(IAccountManagerAnalytics accountManagerAnalytics);
}
