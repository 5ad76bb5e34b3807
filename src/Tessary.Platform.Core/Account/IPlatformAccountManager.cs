namespace Tessary.Platform.Account;

/// <summary>The player's account on the server, and the outside identities by which it can be found again on another computer.</summary>
public interface IPlatformAccountManager
{
    /// <summary>Logs in with the stored account, or creates one. Answers at once when the player is logged in already.</summary>
    void CreateOrAuthenticate(Action<IPlatformAuthenticationResult>? action = null);

    /// <summary>Signs in with a provider and links that identity to the account. A provider that isn't registered never answers.</summary>
    void AssociateAccountWithProvider(ProviderType providerType, Action success, Action<AccountAssociationError> failure);

    void DisassociateAccountFromProvider(ProviderType providerType, Action? success = null, Action<AccountDisassociationError>? failure = null);

    /// <summary>Signs in with a provider and goes on with the account that is linked to it. A provider that isn't registered never answers.</summary>
    void RecoverAccountFromProvider(ProviderType providerType, Action<IPlatformPlayer> success, Action<AccountRecoveryError> failure);

    /// <summary>Asks which providers are linked, and signs out of those that no longer are.</summary>
    void LoadAssociatedProviders(Action<IReadOnlyList<ProviderType>>? success, Action<IProviderAssociationLoadError> failure);

    bool Logout(ProviderType providerType);

    bool IsLogged(ProviderType providerType);

    bool IsAssociated(ProviderType providerType);

    bool IsProviderEnabled(ProviderType providerType);
}
