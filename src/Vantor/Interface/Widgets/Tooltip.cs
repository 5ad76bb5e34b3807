namespace Vantor.Interface.Widgets;

/// <summary>Shows an object of its own as the tooltip of its element.</summary>
public sealed class Tooltip : Component
{
    public SceneObject Content { get; set; } = null!;

    protected override void OnCreate() => ((Element)Object).RegisterTooltip(() => Content.IsActive = true, () => Content.IsActive = false);

    protected override void OnStart() => Content.IsActive = false;
}
