/*
 * Collects settings through chained setters and turns them into a PlatformLogger in Build. Build
 * checks the project id first, then creates a RemoteLogger over a LoggingServiceClient if uploads
 * are on and none was set, and last joins the parts. A missing id or missing dependencies come
 * back as the Error of the pair instead of being thrown.
 */
using Tessary.Platform.ApplicationEvents;
using Tessary.Platform.Logging.Remote;
using Tessary.Platform.Networking;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Logging;

/// <summary>Puts a logger together, with an upload if the options ask for one.</summary>
public sealed class PlatformLoggerBuilder(
    IPlatformIdentification? identification, IPlatformThreading threading, PlatformLoggerOptions? options = null)
{
    const string MissingDependencies = "The default Remote Logger could not be initialized because its dependencies were not set. "
        + "You need to either set it using SetRemoteLoggerDependencies or set a RemoteLogger instance through SetRemoteLogger.";

    readonly PlatformLoggerOptions _options = options ?? new();
    readonly SortedList<string, object?> _customFields = new(StringComparer.Ordinal);
    ISessionIDProvider _sessionIDProvider = new SessionIDProvider();
    ILocalLogger? _localLogger = new LocalLogger();
    IRemoteLogger? _remoteLogger;
    IPlatformNetworking? _networking;
    IPlatformApplicationEvents? _observer;
    IPlatformThreading _threading = threading;

    /// <summary>
    /// The threading given here also replaces the constructor's one for the local log.
    /// </summary>
    public PlatformLoggerBuilder SetRemoteLoggerDependencies(
        IPlatformNetworking networking, IPlatformApplicationEvents observer, IPlatformThreading threading)
    {
        (_networking, _observer, _threading) = (networking, observer, threading);
        return this;
    }

    public PlatformLoggerBuilder SetSessionIDProvider(ISessionIDProvider provider)
    {
        _sessionIDProvider = provider;
        return this;
    }

    public PlatformLoggerBuilder SetLocalLogger(ILocalLogger? logger)
    {
        _localLogger = logger;
        return this;
    }

    public PlatformLoggerBuilder SetRemoteLogger(IRemoteLogger? logger)
    {
        _remoteLogger = logger;
        return this;
    }

    public PlatformLoggerBuilder WithCustomField(string field, object? value)
    {
        _customFields[field] = value;
        return this;
    }

    /// <summary>These values are kept as their texts.</summary>
    public PlatformLoggerBuilder WithCustomFields(IReadOnlyDictionary<string, object?> fields)
    {
        // The number 5 becomes the text "5" at this moment, whereas WithCustomField keeps the
        // object itself.
        foreach ((string field, object? value) in fields)
            WithCustomField(field, value?.ToString());
        return this;
    }

    /// <summary>Exactly one of the two is there.</summary>
    public (IPlatformLogger? Logger, Exception? Error) Build()
    {
        bool uploads = _options.RemoteLoggerOptions.IsEnabled;
        // The id is needed only for uploads. Passing this check also proves that identification
        // isn't null, which the ! below relies on.
        if (uploads && string.IsNullOrEmpty(identification?.GameTokenId))
            return (null, new NoProjectIdException());

        // One id goes to both loggers, so uploaded and local lines of a run can be matched.
        string sessionID = _sessionIDProvider.GetSessionID();
        if (uploads && _remoteLogger is null)
        {
            if (_networking is null || _observer is null || _threading is null)
                return (null, new InvalidOperationException(MissingDependencies));
            var client = new LoggingServiceClient(_networking, _threading);
            // Kept in the field, so another Build shares this remote logger. The cast needs the
            // options to be a RemoteLoggerOptions; other implementations of the interface work
            // only with a logger from SetRemoteLogger.
            _remoteLogger = new RemoteLogger(client, identification!, _observer, sessionID, (RemoteLoggerOptions)_options.RemoteLoggerOptions);
        }

        var formatter = new LocalLogFormatter(_options.EnableHumanReadableOutput);
        var logger = new PlatformLogger(_options.LogLevel, identification, _threading, _localLogger, _remoteLogger, formatter, sessionID);
        return (logger.WithFields(_customFields), null);
    }
}
