using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A wait of <see cref="Frame"/>. Awaiting it makes no garbage, but can be done only once; as a <see cref="Task"/> it can be kept.</summary>
/// <remarks>It is its own awaiter, since that of a <see cref="ValueTask"/> costs 32 bytes a wait on Windows.</remarks>
public readonly struct FrameTask : INotifyCompletion
{
    readonly ValueTask _wait;

    internal FrameTask(ValueTask wait) => _wait = wait;

    public bool IsCompleted => _wait.IsCompleted;

    public static implicit operator Task(FrameTask frameTask) => frameTask._wait.AsTask();

    public FrameTask GetAwaiter() => this;

    public void OnCompleted(Action continuation) => _wait.GetAwaiter().UnsafeOnCompleted(continuation);

    public void GetResult() => _wait.GetAwaiter().GetResult();
}
