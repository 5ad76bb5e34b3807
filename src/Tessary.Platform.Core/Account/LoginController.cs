/*
 * Answers questions about the login providers and passes sign-in and sign-out on to them. Each
 * call goes through Find, which gives null for a type that isn't in Providers; the caller then
 * gets false, an empty id or no effect, so Providers has to be filled from outside first.
 * IsAssociated on a provider is the local record of what the service says is linked, and the
 * request methods keep it current through AssociateProvider, DisassociateProvider and
 * UpdateProviders.
 */
using Tessary.Platform.Account.Providers;
using Tessary.Platform.Analytics;
using Tessary.Platform.Logging;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Account;

/// <inheritdoc cref="ILoginController"/>
sealed partial class LoginController(IPlatformNetworkingInternal networkClient, IPlatformIdentification identification) : ILoginController
{
    public IReadOnlyDictionary<ProviderType, ILoginProvider> Providers { get; set; } = new Dictionary<ProviderType, ILoginProvider>();

    public IPlatformLogger? Logger { get; set; }

    public void Login(ProviderType providerType, Action<PlayerInfoFromProvider>? success = null, Action<IPlatformAccountError>? failure = null) =>
        Find(providerType)?.Login(success, text => failure?.Invoke(LoginControllerError.FailedToLogin.ToAccountError(providerType, text)));

    public bool Logout(ProviderType providerType)
    {
        if (Find(providerType) is { } provider)
            return provider.Logout();
        Logger?.LogWarning("Trying to logout from a provider that is not initialized.");
        return false;
    }

    public bool IsLogged(ProviderType providerType) => Find(providerType)?.IsLogged() ?? false;

    public bool IsAssociated(ProviderType providerType) => Find(providerType)?.IsAssociated ?? false;

    public bool IsWaitingLoginResponse(ProviderType providerType) => Find(providerType)?.IsWaitingLoginResponse() ?? false;

    public bool IsEnabled(ProviderType providerType) => Find(providerType)?.IsEnabled() ?? false;

    public string? GetUserId(ProviderType providerType)
    {
        if (Find(providerType) is { } provider)
            return provider.GetUserId();
        Logger?.LogError("Trying to get user id from a provider that is not initialized.");
        return "";
    }

    /// <summary>
    /// Reaches only a FacebookProvider that is registered at the time of the call, so Providers
    /// must be set before.
    /// </summary>
    public void SetupAnalytics(IAnalytics analytics) => (Find(ProviderType.Facebook) as FacebookProvider)?.Analytics = analytics;

    ILoginProvider? Find(ProviderType providerType) => Providers.GetValueOrDefault(providerType);

    void AssociateProvider(ProviderType providerType) => Find(providerType)?.IsAssociated = true;

    void DisassociateProvider(ProviderType providerType) => Find(providerType)?.IsAssociated = false;

    /// <summary>
    /// Takes the list as complete. If Facebook and Apple are marked and the list holds only
    /// Facebook, Apple is signed out and loses its mark. A provider that is signed in but was never
    /// marked stays signed in, so a sign-in made in order to link survives.
    /// </summary>
    void UpdateProviders(IReadOnlyList<ProviderType> associatedProviderTypes)
    {
        foreach (ProviderType type in ProviderTypes.All())
        {
            if (associatedProviderTypes.Contains(type))
            {
                AssociateProvider(type);
            }
            else if (IsAssociated(type))
            {
                Logout(type);
                DisassociateProvider(type);
            }
        }
    }

    /// <summary>
    /// Keeps the order of the names and leaves out those it doesn't know: two names, one of them
    /// unknown, give a list of one.
    /// </summary>
    List<ProviderType> ParseProviderTypeStrings(IEnumerable<string?> names)
    {
        List<ProviderType> types = [];
        foreach (string? name in names)
        {
            if (ProviderTypes.From(name) is { } type)
                types.Add(type);
            else
                Logger?.LogError($"{nameof(LoginController)}: Provider \"{name}\" not found.");
        }
        return types;
    }
}
