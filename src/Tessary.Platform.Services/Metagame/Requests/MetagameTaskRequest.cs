/*
 * Sends a request and turns its outcome into the end of a task, which callers await through
 * GetAwaitable. The handler's completion runs first and the task ends after it, by way of
 * Deliveries. The task ends once: cancelling, failing and answering all use the Try forms, so
 * whichever comes first wins and later ones are ignored.
 */
namespace Tessary.Platform.Metagame.Requests;

/// <summary>A request that ends in a task: with its first answer or error, with what was thrown, or cancelled.</summary>
class MetagameTaskRequest<TResponse>(int identifier, string route, Func<object?> parameters) : IMetagameTaskRequest<TResponse>
{
    readonly TaskCompletionSource<(TResponse?, IMetagameError?)> _taskSource = new();
    readonly Deliveries _deliveries = Deliveries.Current;

    public int Identifier => identifier;
    public string Route => route;
    public bool IsCancelled => _taskSource.Task.IsCanceled;

    public Task<(TResponse? Response, IMetagameError? Error)> GetAwaitable() => _taskSource.Task;

    public virtual void Cancel() => _taskSource.TrySetCanceled();

    public void Execute(IMetagameClient client, Action<IMetagameError?> completion) => Send(client, completion).Drop();

    public void Fail(Exception error) => _deliveries.Add(() => _taskSource.TrySetException(error));

    public override string ToString() => $"{Route} (#{Identifier})";

    async Task Send(IMetagameClient client, Action<IMetagameError?> completion)
    {
        (TResponse? Response, IMetagameError? Error) outcome;
        try
        {
            // The parameters are asked for inside the try, so an exception from their function
            // fails the task just as one from the client does.
            outcome = await client.Request<TResponse>(Route, parameters());
        }
        catch (Exception error)
        {
            Fail(error);
            completion(null);   // the server has refused nothing, so the queue goes on
            throw;
        }
        _deliveries.Hold(() =>
        {
            // Lined up before the completion, so this caller hears ahead of the next request's,
            // even if that one ends during the completion.
            _deliveries.Add(() => _taskSource.TrySetResult(outcome));
            try
            {
                completion(outcome.Error);
            }
            catch (Exception error)
            {
                // Set at once, ahead of the result that still waits in the deliveries. That one
                // then finds the task ended, and the awaiter gets the exception instead of the
                // answer.
                _taskSource.TrySetException(error);
                throw;
            }
        });
    }
}
