namespace Tessary.Platform.Metagame.Tasks;

/// <summary>A time-out for a promise.</summary>
public static class TaskCompletionSourceExtensions
{
    /// <summary>Cancels the source after real milliseconds, on a timer's thread, unless it is complete by then.</summary>
    public static TaskCompletionSource<TResult> WithTimeout<TResult>(this TaskCompletionSource<TResult> source, int timeoutMillis)
    {
        new CancellationTokenSource(timeoutMillis).Token.Register(() => source.TrySetCanceled());
        return source;
    }
}
