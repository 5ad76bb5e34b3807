/*
 * Buffers log lines from any thread and uploads them in batches. Log appends to _logBuffer, and
 * the FlushLoop, which also handles Pause and Resume, is given Flush to empty it.
 */
using Tessary.Platform.ApplicationEvents;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Logging.Remote;

/// <summary>Collects lines and sends them in batches, each at most once.</summary>
public sealed class RemoteLogger : IRemoteLogger
{
    readonly ILoggingServiceClient<LoggingServiceRequestBody> _serviceClient;
    readonly IPlatformIdentification _identification;
    readonly string _sessionId;
    readonly Lock _lock = new();
    readonly FlushLoop _loop;
    List<LogMessage> _logBuffer = [];

    public RemoteLogger(
        ILoggingServiceClient<LoggingServiceRequestBody> serviceClient, IPlatformIdentification identification,
        IPlatformApplicationEvents applicationObserver, string sessionId, RemoteLoggerOptions options)
    {
        (_serviceClient, _identification, _sessionId) = (serviceClient, identification, sessionId);
        // Seconds become milliseconds: the default 5 gives 5000.
        _loop = new(applicationObserver, () => options.LogUploadIntervalInSeconds * 1000, Flush);
    }

    public void Log(LogMessage message)
    {
        lock (_lock)
            _logBuffer.Add(message);
    }

    public void Pause() => _loop.Pause();

    public void Resume() => _loop.Resume();

    Task Flush()
    {
        List<LogMessage> messages;
        // Swapping in a new list under the lock gives this flush sole hold of the old one, so it
        // can be serialized later without the lock while Log fills the next batch.
        lock (_lock)
            (messages, _logBuffer) = (_logBuffer, []);
        // An empty buffer sends no request.
        return messages.Count == 0 ? Task.CompletedTask : _serviceClient.SendFlushDispatcher(new()
        {
            ProjectId = _identification.GameTokenId,
            ProjectName = _identification.BundleId,
            ProjectVersion = _identification.CurrentInstall.GameVersion,
            SessionId = _sessionId,
            Messages = messages,
        });
    }
}
