namespace KVR;

/// <summary>A component of which a game has one at most. It dies with its scene, and is searched for when it is needed.</summary>
public abstract class Singleton<T> : BaseSingleton where T : Singleton<T>, new()
{
    /// <summary>Whether an instance is known. This never searches.</summary>
    public static bool IsValid => Held.Instance != null;

    protected static T? Instance
    {
        get => IsValid ? Held.Instance : Held.Instance = Game.Current.World.Find<T>();
        set => Held.Instance = value;
    }

    /// <summary>The name of an object that is made for the instance, and of its template.</summary>
    private protected static string ObjectName => typeof(T).FullName ?? "empty";

    static Slot Held => Game.Current.State<Slot>();

    /// <summary>Forgets the instance, which lives on.</summary>
    public static void Clear() => Held.Instance = null;

    /// <summary>Destroys the instance's object at once.</summary>
    public static void Reset() => Held.Instance.OrNull?.Object.DestroyNow();

    protected override void OnDestroy()
    {
        if (ReferenceEquals(Held.Instance, this))
            Clear();
    }

    /// <summary>Makes the object outlive all scenes. A second manager is refused, and never starts.</summary>
    private protected void BecomeManager()
    {
        if (IsValid)
        {
            IsEnabled = false;
            throw new InvalidOperationException("Duplicated manager");
        }
        Game.Scenes.Persistent.Children.Add(Object);
    }

    sealed class Slot
    {
        public T? Instance { get; set; }
    }
}
