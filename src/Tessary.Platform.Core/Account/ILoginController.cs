using Tessary.Platform.Account.Providers;
using Tessary.Platform.Analytics;

namespace Tessary.Platform.Account;

/// <summary>Holds the login providers, and speaks to the authentication service about them.</summary>
interface ILoginController
{
    IReadOnlyDictionary<ProviderType, ILoginProvider> Providers { get; set; }

    /// <summary>For a provider that isn't registered neither callback runs.</summary>
    void Login(ProviderType providerType, Action<PlayerInfoFromProvider>? success = null, Action<IPlatformAccountError>? failure = null);

    bool Logout(ProviderType providerType);

    bool IsLogged(ProviderType providerType);

    bool IsAssociated(ProviderType providerType);

    bool IsWaitingLoginResponse(ProviderType providerType);

    bool IsEnabled(ProviderType providerType);

    string? GetUserId(ProviderType providerType);

    /// <inheritdoc cref="RecoverAccount(ProviderType, Action{RecoveredAccount}, Action{IPlatformAccountError})"/>
    Task<(RecoveredAccount? Found, IPlatformAccountError? Error)> RecoverAccount(ProviderType providerType);

    /// <summary>Asks which account the signed-in identity belongs to. The code 404 says: to none.</summary>
    void RecoverAccount(ProviderType providerType, Action<RecoveredAccount>? success, Action<IPlatformAccountError> failure);

    /// <returns>The error, if there is one.</returns>
    Task<IPlatformAccountError?> AssociateAccountToPlayer(IPlayerAccount playerAccount, ProviderType providerType);

    /// <param name="success">Gets all providers that are linked now.</param>
    void AssociateAccountToPlayer(
        IPlayerAccount playerAccount, ProviderType providerType, Action<IReadOnlyList<ProviderType>>? success, Action<IPlatformAccountError> failure);

    /// <summary>Asks which providers are linked, and brings the registered ones in step with the answer.</summary>
    void GetAccountProviders(IPlayerAccount playerAccount, Action<IReadOnlyList<ProviderType>>? success, Action<IPlatformAccountError>? failure);

    void DisassociateAccountFromPlayer(
        IPlayerAccount playerAccount, ProviderType providerType, Action? success, Action<IPlatformAccountError>? failure);

    /// <summary>Asks which providers are linked, and changes nothing.</summary>
    void RequestAssociatedProviders(IPlayerAccount account, Action<IReadOnlyList<ProviderType>>? success, Action<IPlatformAccountError>? failure);

    void SetupAnalytics(IAnalytics analytics);
}
