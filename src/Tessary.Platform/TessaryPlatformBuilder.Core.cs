/*
 * Collects the options for the core services and builds those services in the order in which they
 * depend on each other. SetupPlatformAndCoreServices settles the player first, then makes
 * networking, logging, telemetry and the account manager, and only then the platform itself, after
 * which the login starts. The optional services are built later from the platform it returns. An
 * invalid account id stops the build with an exception, while a failure to set up remote logging
 * only leads to a local logger.
 */
using Tessary.Platform.Account;
using Tessary.Platform.ApplicationEvents;
using Tessary.Platform.Device;
using Tessary.Platform.Identity;
using Tessary.Platform.Logging;
using Tessary.Platform.Networking;
using Tessary.Platform.Telemetry;
using Tessary.Platform.Threading;
using Tessary.Platform.Utilities;

namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    /// <summary>
    /// Shared by the player and the account manager; both must name the same file, or they would
    /// work on different accounts.
    /// </summary>
    const string AccountFile = "platform_account_manager.json";

    /// <summary>
    /// Null means that no account was chosen, so the player is looked up in what is stored.
    /// </summary>
    string? _playerAccountId;
    PlatformLoggerOptions _loggerOptions;
    PlatformNetworkingOptions? _networkingOptions;
    TelemetryOptions? _telemetryOptions;

    /// <summary>Plays as this account, whoever has played here before.</summary>
    public TessaryPlatformBuilder WithPlayer(string? accountId) => With(ref _playerAccountId, accountId);

    /// <summary>Only the public id counts.</summary>
    public TessaryPlatformBuilder WithPlayer(string? privateID, string? publicID, string? name) => WithPlayer(publicID);

    public TessaryPlatformBuilder WithLoggerOptions(PlatformLoggerOptions options) => With(ref _loggerOptions, options);

    /// <summary>
    /// Called without an argument it sets the default options. If it is never called, the field
    /// stays null and networking is handed null.
    /// </summary>
    public TessaryPlatformBuilder WithNetworkingOptions(PlatformNetworkingOptions? networkingOptions = null) =>
        With(ref _networkingOptions, networkingOptions ?? PlatformNetworkingOptions.Default);

    public TessaryPlatformBuilder WithTelemetry(TelemetryOptions? options) => With(ref _telemetryOptions, options);

    static void ValidateAccountId(string accountId)
    {
        if (!UUIDValidator.IsValidUUID(accountId))
        {
            throw new InvalidOperationException(
                $"Tessary Platform cannot be built with invalid account ID '{accountId}'. Player account ID should have UUID format.");
        }
    }

    TessaryPlatform SetupPlatformAndCoreServices()
    {
        // A given id is written over the stored one, so a typing error in it would cost the player his account.
        if (_playerAccountId != null)
            ValidateAccountId(_playerAccountId);
        // Stored information is consulted only if no id was given; a given one takes its place.
        var player = new PlatformPlayer(
            _playerAccountId, _storagePath, shouldCheckForCachedInformation: _playerAccountId is null, FileStore(AccountFile));
        // Checks the id that the player ended up with, which may come from storage and so hasn't
        // passed the check above.
        ValidateAccountId(player.AccountId);
        var identification = new PlatformIdentification(
            _options.ProjectId, _options.Environment, player, new("platform_identification.json", _storagePath));

        var events = new PlatformApplicationEvents();
        var threading = new PlatformThreading();
        var deviceInfo = new PlatformDeviceInfo(events);
        var networking = new PlatformNetworking(threading, identification, deviceInfo, _networkingOptions);
        // Closes a circle: the logger needs threading and networking, and both of them log. So
        // they are made without a logger and get it here, before telemetry and the account manager
        // are built.
        IPlatformLogger logger = threading.Logger = networking.Logger = CreateLogger(identification, threading, networking, events);
        var telemetry = new PlatformTelemetry(
            _telemetryOptions, identification, events, networking, threading, logger, _options.Environment, deviceInfo.System.Platform);
        PlatformAccountManager account = CreateAccountManager(networking, identification, deviceInfo, events, telemetry, logger);
        TessaryPlatformExperimental experimental = CreateExperimental(networking, identification);
        // Set afterwards for the same kind of reason: telemetry is built on networking, so its
        // histogram can't exist when networking is made.
        networking.RequestDurationHistogram = telemetry.InternalMetrics.CreateHistogram(
            PlatformConstants.DefaultMetricRequestDuration, "the duration of the networking requests in milliseconds", "ms");

        // It registers itself, so all that can fail comes before it.
        var platform = new TessaryPlatform(_options)
        {
            ApplicationEvents = events,
            Threading = threading,
            DeviceInfo = deviceInfo,
            Identification = identification,
            Logger = logger,
            NetworkClient = networking,
            Telemetry = telemetry,
            Account = account,
            Experimental = experimental,
        };
        // Comes last because the handlers are given the platform and must find its core services
        // set. The optional ones aren't built yet, which is why they go through WhenAuthenticated
        // if they need the account.
        StartLogin(platform);
        return platform;
    }

    /// <summary>Where the upload can't be had, the log stays on this computer.</summary>
    IPlatformLogger CreateLogger(
        IPlatformIdentification identification, IPlatformThreading threading, IPlatformNetworking networking, IPlatformApplicationEvents events)
    {
        (IPlatformLogger? logger, Exception? error) =
            new PlatformLoggerBuilder(identification, threading, _loggerOptions).SetRemoteLoggerDependencies(networking, events, threading).Build();
        if (logger != null)
            return logger;

        // Relies on Build giving an error whenever it gives no logger. The message goes to the
        // static log, as there is no platform logger yet.
        Log.Warning(error!.Message);
        // Carries over the log level and the choice of readable output; the other settings fall
        // back to their defaults.
        var localOnly = new PlatformLoggerOptions(_loggerOptions.LogLevel) { EnableHumanReadableOutput = _loggerOptions.EnableHumanReadableOutput };
        // Built without the remote dependencies, so what stopped the first attempt there can't
        // stop this one. The result is taken to be a logger without a further check.
        return new PlatformLoggerBuilder(identification, threading, localOnly).Build().Logger!;
    }
}
