namespace Tessary.Platform.Metagame.Tasks;

/// <summary>Starts a task on a pool thread, and calls back on the game's. What the task throws is logged, and neither callback runs.</summary>
public interface ITaskDispatcher
{
    /// <summary>An error counts even beside a result.</summary>
    void Dispatch<TRes, TError>(Func<Task<(TRes, TError?)>> action, Action<TRes>? success, Action<TError>? failure);

    void Dispatch<TError>(Func<Task<TError?>> action, Action? success, Action<TError>? failure);

    void Dispatch<TRes>(Func<Task<TRes>> action, Action<TRes> completion);

    /// <summary>This one is called back in any case. A task that was cancelled arrives as one that has failed.</summary>
    void Dispatch(Func<Task> action, Action<Task>? completion);

    /// <summary>Here, <paramref name="failure"/> means that the task was cancelled.</summary>
    void Dispatch(Func<Task> action, Action? success, Action? failure);
}
