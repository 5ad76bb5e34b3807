namespace Engine;

/// <summary>
/// How a tree of objects enters the world, is shown, hidden and ends. Each change first reaches the whole tree
/// and only then its components, so that no callback sees it half done.
/// </summary>
partial class SceneObject
{
    /// <summary>Called when a child came, went, moved in the order, or was switched on or off.</summary>
    internal virtual void OnChildrenChanged() { }

    /// <summary>Called when it has become active, with all that holds it.</summary>
    private protected virtual void OnShown() { }

    internal void Join(SceneObject parent)
    {
        Parent = parent;
        MarkMoved();
        if (_game is null && parent.IsInWorld)
            EnterWorld(parent.Game);
        else
            SettleTree();
    }

    /// <summary>Every component can be found before the first is created, and is created before the first is enabled.</summary>
    internal void EnterWorld(Game game)
    {
        _game = game;
        Visit(static it => it.Register());
        Visit(static it => it.ForComponents(static component => component.Create()));
        SettleTree();
    }

    void Register()
    {
        _game ??= Parent!._game;
        UpdateActiveInWorld();
        foreach (Component component in _components)
            Game.World.Add(component);
    }

    void SettleTree()
    {
        Visit(static it => it.UpdateActiveInWorld());
        Visit(static it => it.ForComponents(static component => component.Settle()));
        Parent?.OnChildrenChanged();
    }

    void UpdateActiveInWorld()
    {
        bool wasActive = IsActiveInWorld;
        IsActiveInWorld = IsActive && IsInWorld && (Parent?.IsActiveInWorld ?? true);
        if (IsActiveInWorld && !wasActive)
            OnShown();
    }

    void Condemn()
    {
        IsDestroyed = true;
        IsActiveInWorld = false;
        ForComponents(static component => component.Condemn());
        _game?.World.NoteDestruction();
    }

    void End()
    {
        ForComponents(static component => component.End());
        CancelTasks();
    }

    void ForComponents(Action<Component> act)
    {
        for (int i = 0; i < _components.Count; i++)
            act(_components[i]);
    }

    /// <summary>Goes through the tree, parents first. Callbacks may add, move and destroy objects on the way.</summary>
    void Visit(Action<SceneObject> act)
    {
        act(this);
        for (int i = 0; i < Children.Count; i++)
        {
            SceneObject child = Children[i];
            child.Visit(act);
            if (i >= Children.Count || !ReferenceEquals(Children[i], child))
                i--;   // it or an elder sibling has left, and the next one has moved up
        }
    }
}
