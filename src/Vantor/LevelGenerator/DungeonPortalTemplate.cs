namespace Vantor.LevelGenerator;

/// <summary>The parts of an exit portal that its encounter switches.</summary>
public sealed partial class DungeonPortalTemplate : Component
{
    /// <summary>Shown while the exit is open.</summary>
    public SceneObject Effect { get; set; } = null!;

    /// <summary>Shown once the hero can teleport to the exit.</summary>
    public SceneObject WaypointEffect { get; set; } = null!;
}
