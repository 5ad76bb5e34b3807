using System.Collections;

namespace Engine;

/// <summary>An object's children, in the order of layout and drawing.</summary>
public sealed class ChildList : IReadOnlyList<SceneObject>
{
    readonly List<SceneObject> _children = [];
    readonly SceneObject _parent;

    internal ChildList(SceneObject parent) => _parent = parent;

    public int Count => _children.Count;

    public SceneObject this[int index] => _children[index];

    /// <summary>Makes it the last child, taking it from its former parent. Its local place stays as it is.</summary>
    public void Add(SceneObject child)
    {
        if (_parent.IsDestroyed || child.IsDestroyed)
            throw new InvalidOperationException($"'{child}' can't join '{_parent}' after one of them was destroyed.");
        if (IsWithin(_parent, child))
            throw new InvalidOperationException($"'{child}' can't join '{_parent}', which is a part of it.");

        child.Parent?.Children.Forget(child);
        _children.Add(child);
        child.Join(_parent);
    }

    public int IndexOf(SceneObject child) => _children.IndexOf(child);

    /// <summary>Gives a child another place in the order, in which hidden ones count too.</summary>
    public void Move(SceneObject child, int index)
    {
        if (!_children.Remove(child))
            throw new ArgumentException($"'{child}' is no child of '{_parent}'.", nameof(child));
        _children.Insert(index, child);
        _parent.OnChildrenChanged();
    }

    /// <summary>Destroys them all at once, so that a list can be filled anew.</summary>
    public void Clear()
    {
        foreach (SceneObject child in _children.ToArray())
            child.DestroyNow();
    }

    public List<SceneObject>.Enumerator GetEnumerator() => _children.GetEnumerator();

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => _children.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _children.GetEnumerator();

    internal void Forget(SceneObject child)
    {
        if (_children.Remove(child))
            _parent.OnChildrenChanged();
    }

    static bool IsWithin(SceneObject? part, SceneObject whole) => part is not null && (ReferenceEquals(part, whole) || IsWithin(part.Parent, whole));
}
