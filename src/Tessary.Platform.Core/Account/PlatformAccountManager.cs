/*
 * Decides at the start whether to authenticate the stored account or create one, and carries that
 * login through. CreateOrAuthenticate compares the account file with the current player and calls
 * Authenticate or Create; both send through SendLogin and end in Accept or Refuse. Accept saves
 * the account, tells the caller and then raises OnAuthenticated; Refuse tells the caller and
 * raises OnFailedToAuthenticate. The account file, the player in the identification and
 * AuthenticationStatus are shared with the provider operations, and a recovery there can change
 * the first two while a login is waiting for its answer.
 */
using System.Collections.Specialized;
using Tessary.Persistency;
using Tessary.Platform.Account.Entities.Models;
using Tessary.Platform.Analytics;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;
using Tessary.Platform.Networking;
using Tessary.Platform.Telemetry;
using Tessary.Platform.Utilities;

namespace Tessary.Platform.Account;

/// <summary>Creates the player's account at the first start and authenticates it at every later one. All of it runs on the main thread.</summary>
sealed partial class PlatformAccountManager : IPlatformAccountManagerInternal
{
    /// <summary>All attempts of one creation or authentication, the first included.</summary>
    const int RetryTimes = 2;

    /// <summary>
    /// Since the limit includes the first attempt, 2 leaves room for one repeat.
    /// </summary>
    static readonly PlatformNetworkingOptions RetryAtOnce = new(0, 0, RetryTimes);

    readonly string _address = $"https://{PlatformServices.AuthenticationHost}";
    readonly IPlatformNetworkingInternal _networkClient;
    readonly IFilePersistency _persistence;
    readonly IPlatformIdentificationInternal _identification;
    readonly IPlatformDeviceInfo _deviceInfo;
    readonly ILoginController _loginController;
    /// <summary>
    /// Null until EnableAnalytics is called; account changes before that go unreported.
    /// </summary>
    IAccountManagerAnalytics? _accountManagerAnalytics;

    public PlatformAccountManager(IPlatformNetworkingInternal networkClient, IFilePersistency persistence,
        IPlatformIdentificationInternal identification, IPlatformDeviceInfo deviceInfo, ILoginController loginController,
        IPlatformTelemetry telemetry, IPlatformLogger? logger)
    {
        (_networkClient, _persistence, _identification) = (networkClient, persistence, identification);
        (_deviceInfo, _loginController, Logger) = (deviceInfo, loginController, logger);
        SetupTelemetryCounters(telemetry.Metrics);

        // These come first, so that every other listener sees the new status.
        OnAuthenticated += () => AuthenticationStatus = AuthenticationStatus.Authenticated;
        OnFailedToAuthenticate += _ => AuthenticationStatus = AuthenticationStatus.Unauthenticated;
    }

    public event Action? OnAuthenticated;
    public event Action<IPlatformAccountError>? OnFailedToAuthenticate;

    /// <summary>
    /// Create and Authenticate set it to Authenticating; the handlers added in the constructor set
    /// the final value. It is therefore still Authenticating while the caller's own callback runs.
    /// </summary>
    public AuthenticationStatus AuthenticationStatus { get; private set; }
    /// <summary>
    /// Set by Accept alone, so a recovery through a provider doesn't change it.
    /// </summary>
    public IPlayerAccount? Account { get; private set; }
    public IPlatformLogger? Logger { get; set; }

    string CreateAccountRoute => $"{_address}/accounts";
    string AuthenticateAccountRoute => $"{_address}/accounts:authenticate";

    public void CreateOrAuthenticate(Action<IPlatformAuthenticationResult>? action = null)
    {
        if (AuthenticationStatus == AuthenticationStatus.Authenticated)
        {
            action?.Invoke(new PlatformAuthenticationResult(_identification.Player));
            return;
        }

        PlayerAccount? stored = ReadPlayerAccount();
        // With A stored and A as the player, A is authenticated. With B as the player, or with
        // nothing stored, the ids differ and an account is created for the player's id.
        if (stored?.Id == _identification.Player.AccountId)
        {
            Authenticate(Succeed, Fail);
            return;
        }
        // The stored account belongs to another player id. It goes before the creation starts, so
        // a creation that fails doesn't leave it behind as the current account.
        if (stored is not null)
            WithAccountFile(_persistence.Delete);
        Create(Succeed, Fail);

        void Succeed(IPlatformAccountResponse response)
        {
            // Comes before the caller's callback, so that requests made there carry the new
            // headers and the result holds the updated player. Create and Authenticate don't set
            // the headers when they are called directly.
            Adopt(response.Account);
            action?.Invoke(new PlatformAuthenticationResult(_identification.Player));
        }

        void Fail(IPlatformAccountError error) => action?.Invoke(new PlatformAuthenticationResult(error));
    }

    public void Create(Action<ICreateResponse>? success = null, Action<IPlatformAccountCreationError>? fail = null)
    {
        AuthenticationStatus = AuthenticationStatus.Authenticating;
        // Proposes the id that the player already has on this computer; what gets saved is the
        // account in the answer.
        var request = new CreateRequest(_identification.TenantId, _identification.Player.AccountId, BuildAccountData());
        SendLogin<CreateResponse>(CreateAccountRoute, request, LogInAsAnother, response =>
        {
            // There are three outcomes: an error from the service, an account whose id is a UUID,
            // or data that can't be used. The last is given the code 500 here, whatever the status
            // of the answer, and nothing is saved.
            if (response.Error is { } error)
                Fail(response.StatusCode, response.ErrorWithStatus(), error.Reason);
            else if (response.Data?.Account is { } account && UUIDValidator.IsValidUUID(account.Id))
                Accept(account, () => success?.Invoke(new CreateResponseCallbackParams(account)), _accountsCreated);
            else
                Fail(500, "Failed to deserialize server response. Account was not persisted.");
        });

        // Authenticate saves, counts and raises the events itself, so here its result is only
        // repacked into the types that the caller of Create expects.
        void LogInAsAnother() => Authenticate(
            answer => success?.Invoke(new CreateResponseCallbackParams(answer.Account)),
            error => fail?.Invoke(new PlatformAccountCreationErrorCallbackParams(error.Code, error.Message)));

        void Fail(int code, string message, string? reason = null) =>
            Refuse(new PlatformAccountCreationErrorCallbackParams(code, message), reason, fail, _accountCreationFailures);
    }

    public void Authenticate(Action<IAuthenticateResponse>? success = null, Action<IPlatformAccountAuthenticationError>? fail = null)
    {
        AuthenticationStatus = AuthenticationStatus.Authenticating;
        if (ReadPlayerAccount() is not { } account)
        {
            // No request was sent, and the callback runs before Authenticate returns.
            Fail(400, "Account not found in device, it must be created prior to authentication.");
            return;
        }

        var request = new AuthenticateRequest(_identification.TenantId, account.Id, account.SecurityToken, BuildAccountData());
        SendLogin<AuthenticateResponse>(AuthenticateAccountRoute, request, () => Authenticate(success, fail), response =>
        {
            if (response.Error is { } error)
            {
                Fail(response.StatusCode, response.ErrorWithStatus(), error.Reason);
                return;
            }
            // The body of the answer isn't used. The stored account is kept, token included, and
            // saved again with fresh data about this computer and build.
            account.AccountData = BuildAccountData();
            Accept(account, () => success?.Invoke(new AuthenticateResponseCallbackParams(account)), _accountsAuthenticated);
        });

        void Fail(int code, string message, string? reason = null) =>
            Refuse(new PlatformAccountAuthenticationErrorCallbackParams(code, message), reason, fail, _accountAuthenticationFailures);
    }

    public void SetupAnalytics(IAnalytics analytics) => _loginController.SetupAnalytics(analytics);

    public void EnableAnalytics(IAccountManagerAnalytics accountManagerAnalytics) => _accountManagerAnalytics = accountManagerAnalytics;

    /// <summary>
    /// An answer concerns only the player for whom it was asked. If a recovery has made him another one meanwhile,
    /// <paramref name="logInAsAnother"/> begins anew with the account that is stored now.
    /// </summary>
    void SendLogin<T>(string route, object request, Action logInAsAnother, Action<IPlatformNetworkResponse<T>> take)
    {
        // Kept from the time of sending, to be compared when the answer arrives. If A was asked
        // for and a recovery has since made the player B, the answer for A is dropped, even if it
        // is an error, and B is authenticated.
        string id = _identification.Player.AccountId;
        _networkClient.SendRequest<T>(HTTPMethod.Post, route, RetryAtOnce, request, callback: response =>
        {
            if (_identification.Player.AccountId == id)
                take(response);
            else
                logInAsAnother();
        });
    }

    void Accept(PlayerAccount account, Action tellCaller, ICounter counter)
    {
        // The order matters. The account is saved and set first, so that callbacks can read it;
        // then the caller hears, which for CreateOrAuthenticate sets the headers and the player;
        // only then do the listeners of OnAuthenticated run, and they can send requests as the new
        // player.
        SavePlayerAccount(account);
        Account = account;
        tellCaller.TellAll(tell => tell());
        OnAuthenticated.TellAll(listener => listener());
        counter.Add(1);
    }

    /// <summary>
    /// TError lets the caller receive its own error type while the event gets the same object as an
    /// IPlatformAccountError. The status turns to Unauthenticated only with the event, after the
    /// caller has been told.
    /// </summary>
    void Refuse<TError>(TError error, string? reason, Action<TError>? fail, ICounter counter) where TError : IPlatformAccountError
    {
        // The log prefers the service's reason, which the error object passed on doesn't hold as a
        // separate value.
        Logger?.LogWarning($"[Account Manager] The login has failed: {reason ?? error.Message}");
        fail.TellAll(tell => tell(error));
        OnFailedToAuthenticate.TellAll(listener => listener(error));
        counter.Add(1);
    }

    /// <summary>From now on, requests to the services speak for this account.</summary>
    void Adopt(IPlayerAccount account)
    {
        var headers = new NameValueCollection
        {
            [PlatformServices.TenantIdHeader] = account.TenantId,
            [PlatformServices.PlayerIdHeader] = account.Id,
            [PlatformServices.PlayerTokenHeader] = account.SecurityToken,
        };
        _networkClient.SetPlatformHeader(headers, isEnabledOnNative: true);
        Logger?.LogInfo("TenantIdHeader, PlayerIdHeader, and PlayerTokenHeader were updated.");
        _identification.UpdatePlayer(account);
    }

    PlayerAccountData BuildAccountData() => new()
    {
        Fiu = _identification.DeviceId,
        BundleId = _identification.BundleId,
        Platform = _deviceInfo.System.Platform.ToString().ToLowerInvariant(),
        BuildNumber = _identification.CurrentInstall.GameBuildNumber,
        DeviceType = _deviceInfo.Model,
        ClientVersion = _identification.CurrentInstall.GameVersion,
        Language = _deviceInfo.Region.LanguageCode,
        OsVersion = _deviceInfo.System.Version,
        Region = _deviceInfo.Region.CountryCode,
    };

    /// <summary>
    /// Null means that no account is stored. No copy is kept in a field, so a login that starts
    /// again after a recovery finds the account which that recovery saved.
    /// </summary>
    PlayerAccount? ReadPlayerAccount() => _persistence.Read<PlayerAccount>();

    void SavePlayerAccount(IPlayerAccount account) => WithAccountFile(() => _persistence.Write(account));

    /// <summary>A disk that refuses costs the next start its login, but not this one.</summary>
    void WithAccountFile(Action change)
    {
        try
        {
            // Only exceptions that SafeFile.IsDiskTrouble recognises end here; others go on to the
            // caller. When a deletion fails this way, the creation after it still goes ahead.
            change();
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            Logger?.LogError($"[Account Manager] Failed to save player account data due to IO error: {error.Message}");
        }
    }
}
