namespace Tessary.Platform.Threading;

/// <summary>Where dispatched work runs. Mind that <c>new()</c> means the background, but <c>default</c> the main thread.</summary>
/// <param name="ShouldUseNativeThread">The work calls into the operating system's own runtime, where it has one.</param>
public readonly record struct DispatchOptions(ThreadType ThreadType = ThreadType.Background, bool ShouldUseNativeThread = false)
{
    public DispatchOptions() : this(ThreadType.Background) { }
}
