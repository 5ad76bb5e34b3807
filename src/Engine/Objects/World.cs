namespace Engine;

/// <summary>The living components of all scenes: it finds them and gives them their turns.</summary>
public sealed class World
{
    readonly ComponentIndex _index = new();
    readonly Queue<Component> _toStart = [];
    readonly Queue<SceneObject> _toDestroy = [];
    readonly List<Component> _updating = [];
    readonly List<Component> _updatingLate = [];
    bool _holdsDestroyed;

    /// <summary>The oldest component of a class, base class or interface.</summary>
    public T? Find<T>(bool hiddenToo = false) where T : class
    {
        Found<T> found = FindAll<T>(hiddenToo);
        return found.MoveNext() ? found.Current : null;
    }

    /// <summary>All components of a class, base class or interface; those on hidden objects only if asked for.</summary>
    public Found<T> FindAll<T>(bool hiddenToo = false) where T : class =>
        FindAll<T>(hiddenToo ? static _ => true : static component => component.Object.IsActiveInWorld);

    internal Found<T> FindAll<T>(Func<Component, bool> counts) where T : class => new(_index.Of(typeof(T)), counts);

    internal void Add(Component component) => _index.Add(component);

    internal void StartSoon(Component component) => _toStart.Enqueue(component);

    internal void DestroySoon(SceneObject doomed) => _toDestroy.Enqueue(doomed);

    internal void NoteDestruction() => _holdsDestroyed = true;

    /// <summary>Starts the new components, and those that they create in doing so.</summary>
    internal void StartNew()
    {
        while (_toStart.TryDequeue(out Component? component))
        {
            if (component.HasStarted || !component.IsActive)
                continue;
            (bool update, bool lateUpdate) = component.Needs;
            if (update)
                _updating.Add(component);
            if (lateUpdate)
                _updatingLate.Add(component);
            component.Start();
        }
    }

    internal void Update()
    {
        foreach (Component component in _updating)
        {
            if (component.IsActive)
                component.Update();
        }
        foreach (Component component in _updatingLate)
        {
            if (component.IsActive)
                component.LateUpdate();
        }
    }

    internal void RemoveDestroyed()
    {
        while (_toDestroy.TryDequeue(out SceneObject? doomed))
            doomed.DestroyNow();

        if (!_holdsDestroyed)
            return;
        _holdsDestroyed = false;
        _index.RemoveDestroyed();
        _updating.RemoveAll(static component => component.IsDestroyed);
        _updatingLate.RemoveAll(static component => component.IsDestroyed);
    }
}
