namespace KVR;

/// <summary>A singleton that is created when it is needed, and outlives all scenes.</summary>
public abstract class AutoCreateManager<T> : AutoCreateSingleton<T> where T : AutoCreateManager<T>, new()
{
    protected override void OnCreate() => BecomeManager();
}
