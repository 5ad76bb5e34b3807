/*
 * Links provider identities to the stored account, unlinks them, and switches to the account that
 * an identity leads to. Linking and recovery both sign in with the provider first and then ask the
 * service whose identity it is. Linking goes on only if the identity is free or already belongs to
 * the stored account; recovery replaces the stored account with the one found. The account file
 * decides which account is meant, so linking, unlinking and listing fail at once when it holds
 * none.
 */
using Tessary.Platform.Networking;

namespace Tessary.Platform.Account;

// Linking outside identities to the account, and finding an account by one.
partial class PlatformAccountManager
{
    /// <summary>
    /// The one look-up error that lets linking go on. After any other it isn't known whether the
    /// identity belongs to somebody, so nothing is linked.
    /// </summary>
    const int NoLinkedAccount = 404;

    public bool Logout(ProviderType providerType) => _loginController.Logout(providerType);

    public bool IsLogged(ProviderType providerType) => _loginController.IsLogged(providerType);

    public bool IsAssociated(ProviderType providerType) => _loginController.IsAssociated(providerType);

    public bool IsProviderEnabled(ProviderType providerType) => _loginController.IsEnabled(providerType);

    public void AssociateAccountWithProvider(ProviderType providerType, Action success, Action<AccountAssociationError> failure)
    {
        // Read once, before the sign-in: the comparison, the link request and the report all
        // concern the account that was stored when the call was made.
        if (ReadPlayerAccount() is not { } stored)
        {
            Fail("Player not authenticated with the Authentication Service yet, you must authenticate before calling this method");
            return;
        }
        _loginController.Login(providerType,
            _ => _loginController.RecoverAccount(providerType, OnFound, OnNotFound),
            error => failure(new(AccountAssociationErrorType.LoginWithProviderFailed, error.Message)));

        void OnFound(RecoveredAccount found)
        {
            if (found.Account.Id != stored.Id)
            {
                Fail("This providers already has an account associated with it. Call RecoverAccountFromProvider or logout from the provider",
                    AccountAssociationErrorType.ProviderAlreadyAssociatedWithAnotherAccount);
                return;
            }
            // The identity belongs to this account already, so no link request is sent, and it
            // can't be the account's first link.
            Succeed(isFirstLink: false);
            IncrementProvidersCounters(providerType, IncrementType.Association);
        }

        void OnNotFound(IPlatformAccountError lookUp)
        {
            if (lookUp.Code == NoLinkedAccount)
                _loginController.AssociateAccountToPlayer(stored, providerType, linked => Succeed(linked.Count == 1), error => Fail(error.Message));
            else
                Fail(lookUp.Message);
        }

        void Succeed(bool isFirstLink)
        {
            _accountManagerAnalytics?.OnAccountChange(stored.Id, stored.Id, providerType, isFirstLink, isEphemeralAccountIdDiscard: false);
            success();
        }

        void Fail(string message, AccountAssociationErrorType type = AccountAssociationErrorType.InternalError)
        {
            IncrementProviderFailsCounters(providerType, IncrementType.AssociationFail);
            failure(new(type, message));
        }
    }

    public void DisassociateAccountFromProvider(ProviderType providerType, Action? success = null, Action<AccountDisassociationError>? failure = null)
    {
        const string NoAccount = "Player not authenticated, you must authenticate before disassociating an account from a provider";
        if (ReadPlayerAccount() is { } stored)
            _loginController.DisassociateAccountFromPlayer(stored, providerType, success, error => failure?.Invoke(new(error)));
        else
            failure?.Invoke(new(AccountDisassociationErrorType.InternalError, NoAccount));
    }

    public void RecoverAccountFromProvider(ProviderType providerType, Action<IPlatformPlayer> success, Action<AccountRecoveryError> failure)
    {
        _loginController.Login(providerType,
            _ => _loginController.RecoverAccount(providerType, OnFound, error => Fail(AccountRecoveryErrorType.InternalError, error.Message)),
            error => Fail(AccountRecoveryErrorType.LoginWithProviderFailed, error.Message));

        void OnFound(RecoveredAccount found)
        {
            // The login controller lets an empty id through as a valid answer. It has to be
            // stopped here, before the headers, the player and the account file are changed.
            if (string.IsNullOrEmpty(found.Account.Id))
            {
                Fail(AccountRecoveryErrorType.NoAccountFound, "No Account found for this provider");
                return;
            }
            // Must be read before SavePlayerAccount overwrites the file, or old and found would be
            // the same account. If A has no linked providers and B is found, A is reported as
            // discarded; if A still has a link, or is itself the one found, it isn't.
            if (ReadPlayerAccount() is { } old)
                ReportRecovery(old, found.Account, providerType);
            UpdatePlatformWithAccountInformation(found.Account);
            SavePlayerAccount(found.Account);
            // Runs after the player and the file have changed, so the callback gets the recovered
            // player.
            success(_identification.Player);
            IncrementProvidersCounters(providerType, IncrementType.Recovery);
        }

        void Fail(AccountRecoveryErrorType type, string message)
        {
            IncrementProviderFailsCounters(providerType, IncrementType.RecoveryFail);
            failure(new(type, message));
        }
    }

    public void LoadAssociatedProviders(Action<IReadOnlyList<ProviderType>>? success, Action<IProviderAssociationLoadError> failure)
    {
        // GetAccountProviders updates the marks before success runs. Without a stored account no
        // request is sent, and failure runs before this method returns.
        if (ReadPlayerAccount() is { } stored)
            _loginController.GetAccountProviders(stored, success, OnError);
        else
            Fail("Player not Authenticated with the authentication service yet, you must authenticate before calling this method");

        void OnError(IPlatformAccountError error) => Fail($"Failed to load associated providers. Error={error.Message} ({error.Code})");

        void Fail(string message) => failure?.Invoke(new ProviderAssociationLoadError(message));
    }

    /// <summary>Must come while the headers still speak for the old account.</summary>
    void ReportRecovery(IPlayerAccount old, IPlayerAccount found, ProviderType providerType) =>
        _loginController.RequestAssociatedProviders(old,
            linked => _accountManagerAnalytics?.OnAccountChange(old.Id, found.Id, providerType,
                isNewAccountCreation: false, isEphemeralAccountIdDiscard: old.Id != found.Id && linked.Count == 0),
            error => Logger?.LogDebug($"Could not send analytics event for account recovery. Error: {error}"));

    /// <summary>The token header stays that of the old account until the next start.</summary>
    void UpdatePlatformWithAccountInformation(IPlayerAccount account)
    {
        _networkClient.SetPlatformHeader(new() { [PlatformServices.PlayerIdHeader] = account.Id }, isEnabledOnNative: false);
        // SendLogin compares the player's id when its answer arrives. A login still under way for
        // the old account therefore drops that answer and starts again with the recovered one.
        _identification.UpdatePlayer(account);
    }
}
