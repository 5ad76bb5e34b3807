/*
 * Sends the requests that look up, link, unlink and list the providers of an account, and answers
 * each with success or failure. The calls that concern one provider go through SignedIn first,
 * which reports an obstacle itself and returns null, so that nothing is sent. An answer without an
 * error can still end in failure, when its data can't be used. Where a method changes the marks on
 * the registered providers, it does so before success runs, so the callback sees the new state.
 */
using System.Collections.Specialized;
using Tessary.Platform.Account.Providers;
using Tessary.Platform.Networking;
using Tessary.Platform.Utilities;

namespace Tessary.Platform.Account;

// The provider routes of the authentication service.
partial class LoginController
{
    const string Unreadable = "Failed to deserialize the server response";

    readonly string _address = $"https://{PlatformServices.AuthenticationHost}";

    /// <summary>
    /// The task ends with exactly one half of the pair filled in. A refusal comes back as a value,
    /// so awaiting the task doesn't throw for it.
    /// </summary>
    public Task<(RecoveredAccount? Found, IPlatformAccountError? Error)> RecoverAccount(ProviderType providerType)
    {
        TaskCompletionSource<(RecoveredAccount?, IPlatformAccountError?)> outcome = new();
        // SetResult throws on a second call, so the callback form must run one of these two, and
        // only once.
        RecoverAccount(providerType, found => outcome.SetResult((found, null)), error => outcome.SetResult((null, error)));
        return outcome.Task;
    }

    public void RecoverAccount(ProviderType providerType, Action<RecoveredAccount>? success, Action<IPlatformAccountError> failure)
    {
        if (SignedIn(providerType, failure) is not { } provider)
            return;
        var query = new NameValueCollection
        {
            ["tenantId"] = identification.TenantId,
            ["providerUserId"] = provider.GetUserId(),
            ["providerUserToken"] = provider.GetUserToken(),
        };
        networkClient.SendRequest<RecoverAccountResponse>(HTTPMethod.Get, ProviderRoute(provider), queryParams: query, callback: response =>
        {
            if (response.Error is not null)
            {
                failure(ErrorOf(response));
            }
            else if (response.Data is { Account: { } account } answer && IsEmptyOrUUID(account.Id))
            {
                List<ProviderType> linked = TypesOf(answer.Providers);
                UpdateProviders(linked);
                // The id can still be empty here; RecoverAccountFromProvider checks for that
                // before it goes on with the account.
                success?.Invoke(new(account, linked));
            }
            else
            {
                // Reached when the data or its account is missing, or when the id is neither empty
                // nor a UUID. The code is the status of the answer, so it can be one that stands
                // for success.
                failure(new PlatformAccountError(response.StatusCode, Unreadable));
            }
        });
    }

    public Task<IPlatformAccountError?> AssociateAccountToPlayer(IPlayerAccount playerAccount, ProviderType providerType)
    {
        TaskCompletionSource<IPlatformAccountError?> outcome = new();
        // The list of linked providers is dropped here; a result of null is what says that linking
        // worked.
        AssociateAccountToPlayer(playerAccount, providerType, _ => outcome.SetResult(null), outcome.SetResult);
        return outcome.Task;
    }

    public void AssociateAccountToPlayer(
        IPlayerAccount playerAccount, ProviderType providerType, Action<IReadOnlyList<ProviderType>>? success, Action<IPlatformAccountError> failure)
    {
        if (SignedIn(providerType, failure) is not { } provider)
            return;
        var body = new
        {
            tenantId = identification.TenantId,
            providerUserId = provider.GetUserId(),
            providerUserToken = provider.GetUserToken(),
            accountId = playerAccount.Id,
        };
        networkClient.SendRequest<RecoverAccountResponse>(HTTPMethod.Post, ProviderRoute(provider), body: body, callback: response =>
        {
            if (response.Error is not null)
            {
                failure(ErrorOf(response));
            }
            else if (response.Data is { } answer)
            {
                // Marks this provider alone. The others keep their marks whatever the answer
                // lists, unlike after a look-up, which runs UpdateProviders.
                AssociateProvider(providerType);
                List<ProviderType> linked = TypesOf(answer.Providers);
                // AssociateAccountWithProvider takes a list of one as the account's first link, so
                // it relies on the answer including the provider just linked.
                success?.Invoke(linked);
            }
            else
            {
                failure(new PlatformAccountError(response.StatusCode, Unreadable));
            }
        });
    }

    public void DisassociateAccountFromPlayer(
        IPlayerAccount playerAccount, ProviderType providerType, Action? success, Action<IPlatformAccountError>? failure)
    {
        // For unlinking, a provider that nobody is signed in with is reported as NotAvailable, not
        // as NotLoggedIn.
        if (SignedIn(providerType, failure, whenSignedOut: LoginControllerError.NotAvailable) is not { } provider)
            return;
        var body = new DisassociateAccountRequest(identification.TenantId, playerAccount.Id);
        networkClient.SendRequest<RecoverAccountResponse>(HTTPMethod.Put, ProviderRoute(provider), body: body, callback: response =>
        {
            // Nothing in the answer is of use here, so it may as well be empty.
            if (response.Error is not null || response is { DeserializationException: not null, RawData.Length: > 0 })
            {
                failure?.Invoke(new PlatformAccountError(response.StatusCode, response.Error?.Message ?? Unreadable));
                return;
            }
            // Removes the mark only; this doesn't sign the player out of the provider.
            DisassociateProvider(providerType);
            success?.Invoke();
        });
    }

    public void GetAccountProviders(
        IPlayerAccount playerAccount, Action<IReadOnlyList<ProviderType>>? success, Action<IPlatformAccountError>? failure) =>
        RequestAssociatedProviders(playerAccount, linked =>
        {
            UpdateProviders(linked);
            success?.Invoke(linked);
        }, failure);

    /// <summary>
    /// Needs no signed-in provider, since the route is built from the account id. ReportRecovery
    /// uses this form for the account that is being left: running UpdateProviders on that answer
    /// could sign the player out of providers that belong to the new account.
    /// </summary>
    public void RequestAssociatedProviders(
        IPlayerAccount account, Action<IReadOnlyList<ProviderType>>? success, Action<IPlatformAccountError>? failure)
    {
        var query = new NameValueCollection { ["tenantId"] = identification.TenantId };
        string route = GetAccountProvidersRoute(account.Id);
        networkClient.SendRequest<GetPlayerProvidersResponse>(HTTPMethod.Get, route, queryParams: query, callback: response =>
        {
            if (response.Error is not null)
            {
                failure?.Invoke(ErrorOf(response));
            }
            else if (response.Data is { } answer)
            {
                List<ProviderType> linked = TypesOf(answer.Providers);
                success?.Invoke(linked);
            }
            else
            {
                failure?.Invoke(new PlatformAccountError(response.StatusCode, $"{Unreadable}. Error={response.DeserializationException?.Message}"));
            }
        });
    }

    static PlatformAccountError ErrorOf<T>(IPlatformNetworkResponse<T> response) => new(response.StatusCode, response.ErrorWithStatus());

    /// <summary>An empty id is the service's way to say that there is no account. Any other that is no UUID would cost the player his own.</summary>
    static bool IsEmptyOrUUID(string? accountId) => string.IsNullOrEmpty(accountId) || UUIDValidator.IsValidUUID(accountId);

    /// <summary>One address serves looking up, linking and unlinking; the method tells them apart.</summary>
    string ProviderRoute(ILoginProvider provider) => $"{_address}/providers/{provider.GetProviderName()}/accounts";

    string GetAccountProvidersRoute(string accountId) => $"{_address}/accounts/{accountId}/providers";

    /// <summary>
    /// A missing list becomes an empty one. An entry that is null turns into a null name, which
    /// ParseProviderTypeStrings logs and leaves out if it matches no provider.
    /// </summary>
    List<ProviderType> TypesOf(List<Provider?>? providers) => ParseProviderTypeStrings(providers?.Select(provider => provider?.ProviderName) ?? []);

    /// <summary>The provider, if somebody is signed in with it. Otherwise <paramref name="failure"/> has been told why not.</summary>
    ILoginProvider? SignedIn(
        ProviderType providerType, Action<IPlatformAccountError>? failure, LoginControllerError whenSignedOut = LoginControllerError.NotLoggedIn)
    {
        ILoginProvider? provider = Find(providerType);
        // The first obstacle wins, in this order: not registered, not enabled, not signed in. A
        // provider that is both disabled and signed out is therefore reported as NotAvailable,
        // whatever whenSignedOut says.
        LoginControllerError? obstacle = provider is null ? LoginControllerError.ProviderNotFound
            : !provider.IsEnabled() ? LoginControllerError.NotAvailable
            : !provider.IsLogged() ? whenSignedOut
            : null;
        if (obstacle is not { } error)
            return provider;
        failure?.Invoke(error.ToAccountError(providerType, providerType.ToString()));
        return null;
    }
}
