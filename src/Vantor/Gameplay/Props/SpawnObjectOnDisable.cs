namespace Vantor.Gameplay.Props;

/// <summary>Leaves something behind when its object goes, such as a puff of smoke. A scene that ends leaves nothing.</summary>
public sealed class SpawnObjectOnDisable : Component
{
    public Template SpawnObject { get; set; } = null!;

    protected override void OnDisable()
    {
        if (Object.Scene.OrNull is { } scene)
            scene.Create(SpawnObject, Position).Rotation = Object.Rotation;
    }
}
