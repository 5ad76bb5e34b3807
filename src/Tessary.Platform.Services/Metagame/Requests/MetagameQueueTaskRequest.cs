/*
 * Adds the queue's options to the request that ends in a task. Cancelling also clears the error
 * flag, even if the task has already ended, so a later failure doesn't abort the connection.
 */
namespace Tessary.Platform.Metagame.Requests;

/// <summary>An awaitable request that waits for its turn.</summary>
sealed class MetagameQueueTaskRequest<TResponse>(int identifier, string route, Func<object?> parameters, QueuedRequestOptions options)
    : MetagameTaskRequest<TResponse>(identifier, route, parameters), IMetagameQueueTaskRequest<TResponse>
{
    public QueuedRequestOptions Options { get; private set; } = options;
    public bool ShouldHandleError => Options.ShouldHandleError;

    public override void Cancel()
    {
        base.Cancel();
        Options = Options with { ShouldHandleError = false };
    }
}
