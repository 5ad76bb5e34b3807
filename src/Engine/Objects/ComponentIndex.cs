/*
 * Files each component under every kind asked for so far that its class fits: a kind's first
 * search fills a new list from the complete one, and later additions reach it through a cache by
 * class.
 */
namespace Engine;

/// <summary>Keeps a list for every kind of component that was ever asked for, so that no search walks the world twice.</summary>
sealed class ComponentIndex
{
    /// <summary>
    /// Open copies from the list under Component, so that one must exist before anything is added.
    /// </summary>
    readonly Dictionary<Type, List<Component>> _byKind = new() { [typeof(Component)] = [] };
    readonly Dictionary<Type, List<Component>[]> _listsOfClass = [];

    public List<Component> Of(Type kind) => _byKind.GetValueOrDefault(kind) ?? Open(kind);

    public void Add(Component component)
    {
        Type type = component.GetType();
        foreach (List<Component> list in _listsOfClass.GetValueOrDefault(type) ?? FindLists(type))
            list.Add(component);
    }

    public void RemoveDestroyed()
    {
        // Shrinks the lists in place, so those already handed out stay current and keep their
        // order.
        foreach (List<Component> list in _byKind.Values)
            list.RemoveAll(static component => component.IsDestroyed);
    }

    List<Component> Open(Type kind)
    {
        if (kind.IsAssignableTo(typeof(SceneObject)))
            throw new ArgumentException($"The world finds components, but {kind.Name} is an object: search below a scene for it.", nameof(kind));
        // The cached arrays lack the list about to open, and would leave later components out of
        // it.
        _listsOfClass.Clear();
        return _byKind[kind] = _byKind[typeof(Component)].FindAll(kind.IsInstanceOfType);
    }

    List<Component>[] FindLists(Type type) =>
        _listsOfClass[type] = [.. _byKind.Where(entry => type.IsAssignableTo(entry.Key)).Select(entry => entry.Value)];
}
