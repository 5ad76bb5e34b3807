namespace Tessary.Platform.Logging.Remote;

/// <summary>The way to the log service.</summary>
public interface ILoggingServiceClient<in TBody>
{
    /// <summary>From any thread. The task ends when the batch is on its way, not when it is answered.</summary>
    Task SendFlushDispatcher(TBody body, Action<ErrorResponse>? onFail = null, Action? onSuccess = null);
}
