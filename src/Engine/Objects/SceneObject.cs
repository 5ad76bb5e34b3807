namespace Engine;

/// <summary>
/// A thing in the world: a name, a place, components and children.
/// It can be put together in peace; nothing in it hears a callback before it joins a parent that is in the world.
/// </summary>
public partial class SceneObject : Living
{
    readonly List<Component> _components = [];
    Game? _game;

    public SceneObject()
    {
        Name = GetType().Name;
        Children = new(this);
    }

    public string Name { get; set; }

    /// <summary>The names from its scene down to it, for logs and errors.</summary>
    public string Path => Parent is { } parent ? $"{parent.Path}/{Name}" : Name;

    public SceneObject? Parent { get; private set; }

    public ChildList Children { get; }

    public IReadOnlyList<Component> Components => _components;

    public Game Game => _game ?? throw new InvalidOperationException($"'{Path}' hasn't joined the world yet.");

    public bool IsInWorld => _game is not null && !IsDestroyed;

    /// <summary>Decides which cameras see it. Without a layer of its own (set null to give that up) it is on its parent's.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string Layer
    {
        get => field ?? Parent?.Layer ?? "";
        set;
    }

    /// <summary>Its own switch. Switching it off hides its children too, and stops their updates but not their tasks.</summary>
    public bool IsActive
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            SettleTree();
        }
    } = true;

    /// <summary>True while it is in the world and switched on, as are all its parents.</summary>
    public bool IsActiveInWorld { get; private set; }

    /// <summary>Gives it a component, which hears its first callback only after <paramref name="configure"/>.</summary>
    public T Add<T>(Action<T>? configure = null) where T : Component, new()
    {
        T component = new() { Object = this };
        _components.Add(component);
        configure?.Invoke(component);
        if (IsInWorld)
        {
            Game.World.Add(component);
            component.Create();
            component.Settle();
        }
        return component;
    }

    /// <summary>Gives it an empty child.</summary>
    public SceneObject Child(string name, Vector3 at = default) => Adopt(new() { Name = name }, at);

    /// <summary>Gives it a child made from a template. <paramref name="configure"/> runs before the child's first callback.</summary>
    public T Create<T>(Template<T> template, Vector3 at = default, Action<T>? configure = null) where T : Component, new()
    {
        T component = template.Build();
        component.Object.LocalPosition = at;
        configure?.Invoke(component);
        Children.Add(component.Object);
        return component;
    }

    /// <summary>Gives it a child made from a template of any kind, such as one of <see cref="Game.Templates"/>.</summary>
    public SceneObject Create(Template template, Vector3 at = default) => Adopt(template.BuildObject(), at);

    /// <summary>Destroys it with all that is in it, at the end of this frame.</summary>
    public void Destroy()
    {
        if (IsInWorld)
            Game.World.DestroySoon(this);
        else
            DestroyNow();
    }

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        Visit(static it => it.Condemn());   // first all of it, so that no farewell finds a part that still seems alive
        Visit(static it => it.End());
        Parent?.Children.Forget(this);
    }

    public override string ToString() => Path;

    SceneObject Adopt(SceneObject child, Vector3 at)
    {
        child.LocalPosition = at;
        Children.Add(child);
        return child;
    }
}
