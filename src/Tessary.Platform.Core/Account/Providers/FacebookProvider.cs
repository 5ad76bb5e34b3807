using Tessary.Platform.Analytics;
using Tessary.Platform.Desktop;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Account.Providers;

/// <summary>Signs in with Facebook.</summary>
sealed class FacebookProvider : LoginProvider
{
    public static readonly IReadOnlyList<string> DefaultPermissions = ["public_profile", "email", "user_friends"];

    readonly IFacebookSdk _sdk = DesktopLayer.Current.Library<IFacebookSdk>(() => new DesktopFacebookSdk());
    readonly IPlatformLogger _logger;
    readonly IReadOnlyList<string> _permissions;

    public FacebookProvider(IPlatformLogger logger, IAnalytics? analytics = null, IReadOnlyList<string>? permissions = null)
        : base(ProviderType.Facebook)
    {
        (_logger, Analytics, _permissions) = (logger, analytics, permissions ?? DefaultPermissions);
        if (_sdk.IsInitialized)
            _sdk.ActivateApp();
        else
            _sdk.Init(_sdk.ActivateApp, _ => { });
    }

    public IAnalytics? Analytics { get; set; }

    public override void Login(Action<PlayerInfoFromProvider>? success = null, Action<string>? failure = null)
    {
        if (_sdk is { IsLoggedIn: true, CurrentAccessToken: { } token })
        {
            Identity ??= new PlayerInfo(token);
            success?.Invoke(Identity);
            return;
        }

        IsWaiting = true;
        _sdk.LogInWithReadPermissions(_permissions, result =>
        {
            if (Conclude(result) is { } reason)
                failure?.Invoke(reason);
            else
                success?.Invoke(Identity!);
            IsWaiting = false;
        });
    }

    public override bool Logout()
    {
        _sdk.LogOut();
        return true;
    }

    public override bool IsLogged() => _sdk.IsLoggedIn;

    public override void SetupAnalytics(IAnalytics analytics) => Analytics = analytics;

    /// <summary>Takes the identity from a result, or returns why there is none.</summary>
    string? Conclude(FacebookLoginResult? result)
    {
        const string Failed = $"{nameof(FacebookProvider)}: Failed to login on Facebook";
        switch (result)
        {
            case null:
                _logger.LogError($"{Failed}. Error message: ILoginResult was null.");
                return "ILoginResult was null";
            case { Error: { Length: > 0 } error }:
                _logger.LogError($"{Failed}. Error message: {error}");
                return error;
            case { IsCancelled: true } or { RawResult: null or "" }:
                _logger.LogDebug("Login process was cancelled");
                return "Cancelled";
            case { AccessToken: null }:
                _logger.LogError($"{Failed}: Error message: AccessToken was null.");
                return "AccessToken was null";
            case { AccessToken: { } token } when _sdk.IsLoggedIn:
                _logger.LogDebug($"{nameof(FacebookProvider)}: Successfully logged to Facebook");
                Identity = new PlayerInfo(token);
                return null;
            default:
                _logger.LogError($"{Failed}. Error message: Nobody is logged in.");
                return "Nobody is logged in";
        }
    }

    /// <summary>A Facebook identity, with the token that it came from.</summary>
    public sealed class PlayerInfo(FacebookAccessToken userInfo) : PlayerInfoFromProvider(userInfo.UserId, userInfo.Text)
    {
        public FacebookAccessToken UserInfo { get; } = userInfo;
    }
}
