using Tessary.Platform.Threading;

namespace Tessary.Platform.Metagame.Tasks;

/// <summary>The forms of <see cref="ITaskDispatcher"/> for a task that runs already, and time-outs in real milliseconds.</summary>
public static class TaskExtensions
{
    public static void ToCallbacks<TRes>(this Task<TRes> task, IPlatformThreading threading, Action<TRes> completion) =>
        new TaskDispatcher(threading).Dispatch(() => task, completion);

    public static void ToCallbacks<TError>(this Task<TError?> task, IPlatformThreading threading, Action? success, Action<TError>? failure) =>
        new TaskDispatcher(threading).Dispatch(() => task, success, failure);

    public static void ToCallbacks<TRes, TError>(
        this Task<(TRes, TError?)> task, IPlatformThreading threading, Action<TRes>? success, Action<TError>? failure) =>
        new TaskDispatcher(threading).Dispatch(() => task, success, failure);

    public static void ToCallbacks(this Task task, IPlatformThreading threading, Action<Task>? completion) =>
        new TaskDispatcher(threading).Dispatch(() => task, completion);

    public static void ToCallbacks(this Task task, IPlatformThreading threading, Action? success, Action? failure) =>
        new TaskDispatcher(threading).Dispatch(() => task, success, failure);

    /// <summary>Ends as the task does, or cancelled when the time is up. A cancelled task is noticed only then.</summary>
    public static Task<T> WithTimeout<T>(this Task<T> task, int timeoutMillis)
    {
        TaskCompletionSource<T> source = new TaskCompletionSource<T>().WithTimeout(timeoutMillis);
        task.ContinueWith(source.TrySetFromTask, CancellationToken.None, TaskContinuationOptions.NotOnCanceled, TaskScheduler.Default);
        return source.Task;
    }

    /// <summary>The result says whether the task ran to its end: false if it was cancelled.</summary>
    public static Task<bool> WithTimeout(this Task task, int timeoutMillis)
    {
        TaskCompletionSource<bool> source = new TaskCompletionSource<bool>().WithTimeout(timeoutMillis);
        task.ContinueWith(
            ended => ended.Exception is { } error ? source.TrySetException(error.InnerExceptions) : source.TrySetResult(!ended.IsCanceled),
            TaskScheduler.Default);
        return source.Task;
    }
}
