using Tessary.Platform.Desktop;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Account.Providers;

/// <summary>Signs in with Google Play Games.</summary>
sealed class GooglePlayGamesProvider : LoginProvider
{
    readonly IPlayGamesPlatform _platform = DesktopLayer.Current.Library<IPlayGamesPlatform>(() => new DesktopPlayGamesPlatform());
    readonly IPlatformLogger _logger;

    public GooglePlayGamesProvider(IPlatformLogger logger)
        : this(logger, new PlayGamesClientConfiguration().RequestServerAuthCode(refresh: false).RequestIdToken().AddOauthScope("email")) { }

    public GooglePlayGamesProvider(IPlatformLogger logger, PlayGamesClientConfiguration configuration) : base(ProviderType.GooglePlayGames)
    {
        if (!configuration.RequestsIdToken)
            throw new ArgumentException("PlayGamesClientConfiguration MUST be build with RequestIdToken()");
        _logger = logger;
        _platform.InitializeInstance(configuration);
        _platform.DebugLogEnabled = true;
        _platform.Activate();
    }

    public override void Login(Action<PlayerInfoFromProvider>? success = null, Action<string>? failure = null)
    {
        IsWaiting = true;
        _platform.Authenticate((isLoggedIn, error) =>
        {
            if (isLoggedIn && _platform.LocalUser is { } user)
            {
                _logger.LogDebug($"{nameof(GooglePlayGamesProvider)}: Successfully logged to Google Play Games");
                Identity = new PlayerInfo(user);
                success?.Invoke(Identity);
            }
            else
            {
                string reason = string.IsNullOrEmpty(error) ? "Authenticate result was false and error message was empty" : error;
                _logger.LogError($"{nameof(GooglePlayGamesProvider)}: Failed to login. Error: {reason}");
                failure?.Invoke(reason);
            }
            IsWaiting = false;
        });
    }

    public override bool Logout()
    {
        _platform.SignOut();
        return true;
    }

    public override bool IsLogged() => _platform.IsAuthenticated();

    /// <summary>The authentication service knows these players by their e-mail address, not by their id.</summary>
    public override string? GetUserId() => GetUserEmail();

    public string? GetUserEmail() => (Identity as PlayerInfo)?.Email;

    /// <summary>A Google Play Games identity.</summary>
    public sealed class PlayerInfo(PlayGamesUser user) : PlayerInfoFromProvider(user.Id, user.IdToken)
    {
        public string ProviderID => Email;
        public string Email { get; } = user.Email;
    }
}
