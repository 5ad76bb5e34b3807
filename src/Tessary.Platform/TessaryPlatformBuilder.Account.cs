/*
 * Sets up the player's account and login, and lets other services wait for the login.
 * CreateAccountManager wires the manager to its login providers, and StartLogin begins the
 * automatic login once the platform exists. Its result goes into _authenticated and then to
 * AuthenticationResultHandler. Services that need an account pass through WhenAuthenticated, which
 * either starts them at once or adds them to that same event.
 */
using Tessary.Platform.Account;
using Tessary.Platform.Account.Providers;
using Tessary.Platform.Analytics;
using Tessary.Platform.ApplicationEvents;
using Tessary.Platform.CloudSave;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;
using Tessary.Platform.Networking;
using Tessary.Platform.Telemetry;
using Tessary.Platform.Utilities;

namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    /// <summary>
    /// True only after a login without error. False covers both a login still under way and one
    /// that failed.
    /// </summary>
    bool _authenticated;

    /// <summary>Hears how the automatic login has ended. Handlers run in the order in which they were added.</summary>
    public event Action<ITessaryPlatform, IPlatformAuthenticationResult>? AuthenticationResultHandler;

    /// <summary>Adds to <see cref="AuthenticationResultHandler"/>.</summary>
    public TessaryPlatformBuilder WithAuthenticationResultHandler(Action<ITessaryPlatform, IPlatformAuthenticationResult> handler)
    {
        AuthenticationResultHandler += handler;
        return this;
    }

    /// <summary>The account manager as the other services need it.</summary>
    static IPlatformAccountManagerInternal AccountOf(TessaryPlatform platform) => (IPlatformAccountManagerInternal)platform.Account;

    /// <summary>
    /// Analytics are built after the core services, so the account manager gets them here and not
    /// through its constructor.
    /// </summary>
    static void EnableAnalyticsForCoreServices(TessaryPlatform platform, IAnalytics analytics)
    {
        IPlatformAccountManagerInternal account = AccountOf(platform);
        account.SetupAnalytics(analytics);
        account.EnableAnalytics(new AccountManagerAnalytics((IPlatformIdentificationInternal)platform.Identification, analytics));
    }

    /// <summary>
    /// Uses the same account file as the player made in SetupPlatformAndCoreServices, so both work
    /// on one stored account.
    /// </summary>
    PlatformAccountManager CreateAccountManager(IPlatformNetworkingInternal networking, IPlatformIdentificationInternal identification,
        IPlatformDeviceInfo deviceInfo, IPlatformApplicationEvents events, IPlatformTelemetry telemetry, IPlatformLogger logger)
    {
        var loginController = new LoginController(networking, identification) { Logger = logger, Providers = DefaultProviders(logger, events) };
        return new(networking, FileStore(AccountFile), identification, deviceInfo, loginController, telemetry, logger);
    }

    /// <summary>
    /// The login controller finds a provider by its type, so a new kind of login needs an entry
    /// here. The dummy provider and Sign in with Apple each get a file of their own.
    /// </summary>
    Dictionary<ProviderType, ILoginProvider> DefaultProviders(IPlatformLogger logger, IPlatformApplicationEvents events) => new()
    {
        [ProviderType.Dummy] = new DummyProvider(FileStore("platform_dummy_provider.json")),
        [ProviderType.Facebook] = new FacebookProvider(logger),
        [ProviderType.GameCenter] = new GameCenterProvider(logger),
        [ProviderType.GooglePlayGames] = new GooglePlayGamesProvider(logger),
        [ProviderType.SignInWithApple] = new SignInWithAppleProvider(logger, events, FileStore("platform_sign_in_with_apple.json")),
    };

    TessaryPlatformExperimental CreateExperimental(IPlatformNetworkingInternal networking, IPlatformIdentification identification)
    {
        // One client serves both the experimental services and the profile manager.
        var cloudSave = new CloudSaveClient(networking, identification);
        return new(cloudSave, new PlayerProfileManager(_storagePath, cloudSave, identification));
    }

    void StartLogin(TessaryPlatform platform)
    {
        // No login is started then, so _authenticated stays false and the handlers hear nothing
        // from here.
        if (_options is TessaryPlatformOptions { ShouldSkipAuthentication: true })
            return;
        platform.Account.CreateOrAuthenticate(result =>
        {
            // Set before the handlers are told, so that a handler which leads to WhenAuthenticated
            // finds the new state and starts its service at once.
            _authenticated = result.Error is null;
            AuthenticationResultHandler.TellAll(handler => handler(platform, result));
        });
    }

    /// <summary>Starts a service that needs the account: at once if the player is logged in, else when the login has ended.</summary>
    void WhenAuthenticated(Action initialize, Action<IPlatformAccountError> failed)
    {
        if (_authenticated)
        {
            initialize();
            return;
        }
        // Added behind the handlers already there, so those hear of the login before this service
        // starts. Exactly one of the two actions runs for a result.
        AuthenticationResultHandler += (_, result) =>
        {
            if (result.Error is { } error)
                failed(error);
            else
                initialize();
        };
    }
}
