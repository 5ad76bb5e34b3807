/*
 * Sends a batch as one POST of JSON: SendFlushDispatcher moves the work to the main thread, where
 * SendFlush serializes the body and starts the request, and the answer later reaches one of the
 * two callbacks.
 */
using System.Text.Json;
using Tessary.Platform.Networking;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Logging.Remote;

/// <summary>Posts batches of lines, with the names in snake case that the log service reads.</summary>
public sealed class LoggingServiceClient(IPlatformNetworking networking, IPlatformThreading threading)
    : ILoggingServiceClient<LoggingServiceRequestBody>
{
    static readonly JsonSerializerOptions SnakeCase = new(PlatformJson.Options) { PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower };

    public Task SendFlushDispatcher(LoggingServiceRequestBody body, Action<ErrorResponse>? onFail = null, Action? onSuccess = null) =>
        threading.Dispatch(() => SendFlush(body, onFail, onSuccess));

    public void SendFlush(LoggingServiceRequestBody body, Action<ErrorResponse>? onFail = null, Action? onSuccess = null)
    {
        try
        {
            networking.SendRequest(
                HTTPMethod.Post, $"https://{PlatformServices.RemoteLoggingHost}/v1/flush", body: JsonSerializer.SerializeToElement(body, SnakeCase),
                callback: ErrorResponse.Choosing<LoggingResponse>(onFail, onSuccess));
        }
        catch (Exception error)
        {
            // Catches what serializing or starting the request throws, so the caller hears of it
            // through onFail, with Code left at 0, and not through a failed task.
            onFail?.Invoke(new() { Message = error.Message });
        }
    }
}
