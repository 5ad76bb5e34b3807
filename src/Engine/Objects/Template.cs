namespace Engine;

/// <summary>The recipe for an object with its components and parts.</summary>
public abstract class Template(string name)
{
    /// <summary>What the objects made from it are called.</summary>
    public string Name { get; } = name;

    /// <summary>Makes an object that is in no scene yet. <c>parent.Create(template)</c> also puts it into one.</summary>
    public abstract SceneObject BuildObject();
}

/// <summary>
/// The recipe for an object that is known by one component. It stands in that component's partial class, where it may set private fields:
/// <code>public static readonly Template&lt;Brazier&gt; Template = new("Brazier", brazier => brazier._light = ...);</code>
/// </summary>
public class Template<T>(string name, Action<T> build) : Template(name) where T : Component, new()
{
    /// <inheritdoc cref="Template.BuildObject"/>
    public T Build()
    {
        SceneObject blank = NewObject();
        blank.Name = Name;
        return blank.Add(build);
    }

    public sealed override SceneObject BuildObject() => Build().Object;

    private protected virtual SceneObject NewObject() => new();
}

/// <summary>A recipe whose object is of a special class, such as an element of the interface.</summary>
public sealed class Template<T, TObject>(string name, Action<T, TObject> build)
    : Template<T>(name, component => build(component, (TObject)component.Object))
    where T : Component, new()
    where TObject : SceneObject, new()
{
    private protected override SceneObject NewObject() => new TObject();
}
