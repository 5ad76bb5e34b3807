namespace Engine;

/// <summary>Searches that start at an object. A kind may be a class, a base class or an interface.</summary>
partial class SceneObject
{
    /// <summary>Its first component of a kind.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in _components)
        {
            if (!component.IsDestroyed && component is T match)
                return match;
        }
        return null;
    }

    /// <summary>The nearest component of a kind, on this object or one of its parents.</summary>
    public T? FindAbove<T>() where T : class => Get<T>() ?? Parent?.FindAbove<T>();

    /// <summary>The first of <see cref="FindAll"/>, found without garbage.</summary>
    public T? Find<T>(bool hiddenToo = false) where T : class
    {
        if (!IsActive && !hiddenToo)
            return null;
        T? match = this as T ?? Get<T>();
        for (int i = 0; match is null && i < Children.Count; i++)
            match = Children[i].Find<T>(hiddenToo);
        return match;
    }

    /// <summary>The objects and components of a kind, here and below, parents first. The tree may change while they are gone through.</summary>
    public IReadOnlyList<T> FindAll<T>(bool hiddenToo = false) where T : class
    {
        List<T> matches = [];
        Collect(matches, hiddenToo);
        return matches;
    }

    void Collect<T>(List<T> matches, bool hiddenToo)
    {
        if (!IsActive && !hiddenToo)
            return;
        if (this is T self)
            matches.Add(self);
        foreach (Component component in _components)
        {
            if (!component.IsDestroyed && component is T match)
                matches.Add(match);
        }
        foreach (SceneObject child in Children)
            child.Collect(matches, hiddenToo);
    }
}
