/*
 * Runs one action over the listed views, either one that a caller hands to ChangeMaterial or, with
 * ChangeOnEnable set, NewMaterial whenever the component is enabled.
 */
namespace Vantor.Gameplay.Props;

/// <summary>Gives models another look, such as a tint: <c>ChangeMaterial(view => view.Tint = frost)</c>.</summary>
public sealed class ChangeMaterialOnObject : Component
{
    public IReadOnlyList<ModelView> MeshRenderers { get; set; } = [];
    public Action<ModelView>? NewMaterial { get; set; }
    public bool ChangeOnEnable { get; set; }

    public void ChangeMaterial(Action<ModelView> material)
    {
        foreach (ModelView view in MeshRenderers)
            material(view);
    }

    protected override void OnEnable()
    {
        // Without a NewMaterial, enabling leaves the views as they are.
        if (ChangeOnEnable && NewMaterial is { } material)
            ChangeMaterial(material);
    }
}
