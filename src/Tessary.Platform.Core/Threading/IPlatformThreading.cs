namespace Tessary.Platform.Threading;

/// <summary>
/// Chooses where work runs; without options on the main thread, and at once for a caller who is there already.
/// Whatever goes wrong travels in the task. Delays count the game's time, which stands still in a pause.
/// </summary>
public interface IPlatformThreading
{
    Task<T> Dispatch<T>(Func<T> function, DispatchOptions? options = null, CancellationToken cancellationToken = default);

    Task<T> DispatchAfter<T>(int milliseconds, Func<T> function, DispatchOptions? options = null, CancellationToken cancellationToken = default);

    Task Dispatch(Action action, DispatchOptions? options = null, CancellationToken cancellationToken = default);

    Task DispatchAfter(int milliseconds, Action action, DispatchOptions? options = null, CancellationToken cancellationToken = default);
}
