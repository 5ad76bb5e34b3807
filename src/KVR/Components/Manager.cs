namespace KVR;

/// <summary>A singleton that outlives all scenes.</summary>
public abstract class Manager<T> : Singleton<T> where T : Manager<T>, new()
{
    protected override void OnCreate() => BecomeManager();
}
