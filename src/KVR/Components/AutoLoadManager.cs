namespace KVR;

/// <summary>A singleton that is built from its template when it is needed, and outlives all scenes.</summary>
public abstract class AutoLoadManager<T> : AutoLoadSingleton<T> where T : AutoLoadManager<T>, new()
{
    protected override void OnCreate() => BecomeManager();
}
