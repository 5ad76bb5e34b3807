using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A wait of <see cref="Frame"/>. Awaiting it makes no garbage, but can be done only once; as a <see cref="Task"/> it can be kept.</summary>
public readonly struct FrameTask
{
    readonly ValueTask _wait;

    internal FrameTask(ValueTask wait) => _wait = wait;

    public static implicit operator Task(FrameTask frameTask) => frameTask._wait.AsTask();

    public ValueTaskAwaiter GetAwaiter() => _wait.GetAwaiter();
}
