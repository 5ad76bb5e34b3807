using Tessary.Platform.Analytics;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Account.Providers;

/// <summary>Stands for a provider of another kind of computer. Whoever uses it without asking <see cref="IsEnabled"/> gets an error line.</summary>
class NotAvailableProvider(IPlatformLogger logger) : ILoginProvider
{
    public bool IsAssociated { get; set; }

    public void Login(Action<PlayerInfoFromProvider>? success = null, Action<string>? failure = null)
    {
        Complain();
        failure?.Invoke("Login not available for the current platform");
    }

    public bool Logout() => Refuse<bool>();

    public bool IsLogged() => Refuse<bool>();

    public bool IsWaitingLoginResponse() => Refuse<bool>();

    public bool IsEnabled() => false;

    public string? GetUserId() => Refuse<string>();

    public string? GetUserToken() => Refuse<string>();

    public virtual string? GetProviderName() => Refuse<string>();

    public void SetupAnalytics(IAnalytics analytics) { }

    T? Refuse<T>()
    {
        Complain();
        return default;
    }

    void Complain() => logger.LogError($"{GetType().Name}: Not available for the current platform");
}
