namespace Vantor.Gameplay.Dungeon;

/// <summary>Marks something that changes the walkable ground when it appears or goes, so that the map is drawn anew.</summary>
public sealed class DynamicObstacle : Component
{
    public Action? OnStateChangeAction { get; set; }

    protected override void OnEnable() => OnStateChangeAction?.Invoke();

    protected override void OnDisable() => OnStateChangeAction?.Invoke();
}
