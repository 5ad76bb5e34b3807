using System.Collections.Concurrent;

namespace Engine;

/// <summary>How the engine leads a component through its life.</summary>
partial class Component
{
    static readonly ConcurrentDictionary<Type, (bool Update, bool LateUpdate)> Overrides = [];

    bool _isCreated;

    internal bool HasStarted { get; private set; }

    /// <summary>Which of the updates its class has. Most have neither, and so cost a frame nothing.</summary>
    internal (bool Update, bool LateUpdate) Needs =>
        Overrides.GetOrAdd(GetType(), static (_, it) => (IsOverridden(it.OnUpdate), IsOverridden(it.OnLateUpdate)), this);

    internal void Create()
    {
        if (_isCreated || IsDestroyed)
            return;
        _isCreated = true;
        Guard(static it => it.OnCreate());
    }

    /// <summary>Brings <see cref="IsActive"/> up to date, and says so if it changes.</summary>
    internal void Settle()
    {
        if (IsActive == (_isCreated && IsEnabled && !IsDestroyed && Object.IsActiveInWorld))
            return;
        IsActive = !IsActive;
        if (!IsActive)
        {
            Guard(static it => it.OnDisable());
            return;
        }
        if (!HasStarted)
            Game.World.StartSoon(this);
        Guard(static it => it.OnEnable());
    }

    internal void Start()
    {
        HasStarted = true;
        Guard(static it => it.OnStart());
    }

    internal void Update() => Guard(static it => it.OnUpdate());

    internal void LateUpdate() => Guard(static it => it.OnLateUpdate());

    internal void Condemn() => IsDestroyed = true;

    internal void End()
    {
        Settle();
        if (_isCreated)
            Guard(static it => it.OnDestroy());
        CancelTasks();
    }

    static bool IsOverridden(Action callback) => callback.Method.DeclaringType != typeof(Component);

    void Guard(Action<Component> callback)
    {
        try
        {
            callback(this);
        }
        catch (Exception error)
        {
            Log.Error(error, this);
        }
    }
}
