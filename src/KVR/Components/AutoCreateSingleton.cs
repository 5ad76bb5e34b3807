namespace KVR;

/// <summary>A singleton that gets an object of its own when there is none to be found.</summary>
public abstract class AutoCreateSingleton<T> : Singleton<T> where T : AutoCreateSingleton<T>, new()
{
    /// <summary>Null only while the game quits.</summary>
    protected static new T? Instance
    {
        get
        {
            Create();
            return Singleton<T>.Instance;
        }
    }

    public static void Create()
    {
        if (!IsQuitting && Singleton<T>.Instance == null)
            Singleton<T>.Instance = Game.Current.Scenes.Current.Child(ObjectName).Add<T>();
    }

    protected override void OnApplicationQuit() => IsQuitting = true;
}
