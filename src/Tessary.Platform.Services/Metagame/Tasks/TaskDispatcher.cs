/*
 * Runs an action on the thread pool and hands its ended task to a completion through the
 * threading's Dispatch. Run does this for all overloads, which differ only in how their completion
 * reads the ended task. The two that know error values wrap their callbacks and go through the
 * overload for a plain result.
 */
using Tessary.Platform.Threading;

namespace Tessary.Platform.Metagame.Tasks;

/// <inheritdoc/>
public sealed class TaskDispatcher(IPlatformThreading threading) : ITaskDispatcher
{
    public void Dispatch<TRes, TError>(Func<Task<(TRes, TError?)>> action, Action<TRes>? success, Action<TError>? failure) =>
        Dispatch(action, ((TRes Result, TError? Error) outcome) =>
        {
            if (outcome.Error is null)
                success?.Invoke(outcome.Result);
            else
                failure?.Invoke(outcome.Error);
        });

    public void Dispatch<TError>(Func<Task<TError?>> action, Action? success, Action<TError>? failure) => Dispatch(action, (TError? error) =>
    {
        if (error is null)
            success?.Invoke();
        else
            failure?.Invoke(error);
    });

    public void Dispatch<TRes>(Func<Task<TRes>> action, Action<TRes> completion) => Run(action, outcome =>
    {
        outcome.Wait();   // it has ended, so this only throws its error
        // The cast holds here: only a task that ended well gets past Wait, and Run then passes the
        // action's own task, not the plain one that it makes from an error.
        completion(((Task<TRes>)outcome).Result);
    });

    public void Dispatch(Func<Task> action, Action<Task>? completion) => Run(action, outcome => completion?.Invoke(outcome));

    public void Dispatch(Func<Task> action, Action? success, Action? failure) => Run(action, outcome =>
    {
        // A cancelled task would have no Exception of its own, but Run has turned it into a failed
        // one that holds an OperationCanceledException.
        if (outcome.Exception is null)
            success?.Invoke();
        else if (outcome.Exception.InnerException is OperationCanceledException)
            failure?.Invoke();
        else
            throw outcome.Exception;
    });

    void Run(Func<Task> action, Action<Task> completion) => Task.Run(async () =>
    {
        Task outcome;
        try
        {
            // Assigned before it is awaited, so that the completion gets the task itself with its
            // result. An action that throws before it returns a task ends in the same catch.
            await (outcome = action());
        }
        catch (Exception error)
        {
            outcome = Task.FromException(error);
        }
        await threading.Dispatch(() => completion(outcome));
    }).Drop();
}
