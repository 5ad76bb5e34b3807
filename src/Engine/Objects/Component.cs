namespace Engine;

/// <summary>
/// One ability of a scene object. An exception in one of its callbacks is logged, and the frame goes on.
/// Components take their turns in the order of their creation; for updates, in the order in which they started.
/// </summary>
public abstract partial class Component : Living
{
    public SceneObject Object { get; internal set; } = null!;

    public Game Game => Object.Game;

    /// <summary>The place of its object in the world.</summary>
    public Vector3 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    /// <summary>Its own switch; see <see cref="IsActive"/> for whether it is really at work.</summary>
    public bool IsEnabled
    {
        get;
        set
        {
            field = value;
            Settle();
        }
    } = true;

    /// <summary>True while it is enabled and its object is active in the world.</summary>
    public bool IsActive { get; private set; }

    public override string ToString() => $"{Object?.Path} ({GetType().Name})";

    /// <summary>Once, as soon as the object is in the world, even a hidden one. Its template is complete by then.</summary>
    protected virtual void OnCreate() { }

    /// <summary>Each time that it becomes active.</summary>
    protected virtual void OnEnable() { }

    /// <summary>Once, before its first update and before it is first drawn.</summary>
    protected virtual void OnStart() { }

    /// <summary>In every frame while it is active.</summary>
    protected virtual void OnUpdate() { }

    /// <summary>In every frame while it is active, after all <see cref="OnUpdate"/>.</summary>
    protected virtual void OnLateUpdate() { }

    /// <summary>Each time that it stops being active, destruction included.</summary>
    protected virtual void OnDisable() { }

    /// <summary>Once, just before its tasks are cancelled.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>Begins a task that nobody waits for. It ends with this component, and a failure is logged under its name.</summary>
    protected void Run(Func<CancellationToken, Task> work) => work(Token).Drop(this);
}
