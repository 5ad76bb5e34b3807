using Tessary.Platform.Analytics;

namespace Tessary.Platform.Account.Providers;

/// <summary>What the providers that work have in common: a name, and the identity of their last login.</summary>
abstract class LoginProvider(ProviderType type) : ILoginProvider
{
    public bool IsAssociated { get; set; }

    protected PlayerInfoFromProvider? Identity { get; set; }

    protected bool IsWaiting { get; set; }

    public abstract void Login(Action<PlayerInfoFromProvider>? success = null, Action<string>? failure = null);

    public abstract bool Logout();

    public virtual bool IsLogged() => Identity is not null;

    public bool IsWaitingLoginResponse() => IsWaiting;

    public bool IsEnabled() => true;

    public virtual string? GetUserId() => Identity?.Id;

    public string? GetUserToken() => Identity?.Token;

    public string GetProviderName() => type.ToCanonicalString();

    public virtual void SetupAnalytics(IAnalytics analytics) { }
}
