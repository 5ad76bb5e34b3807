namespace Engine;

/// <summary>
/// The floor plan by which a window paints still models: floors darken towards their borders, walls towards their feet,
/// and paths are trodden into grass. All places are in the world. Set its values before the level's first frame.
/// </summary>
public sealed class LevelPlan : Component
{
    /// <summary>All floor, as <see cref="Ground.Floors"/> has it.</summary>
    public IReadOnlyCollection<Area> Floors { get; set; } = [];

    /// <summary>The straight stretches of trodden paths, in x and z. The window lets them wind.</summary>
    public IReadOnlyCollection<(Vector2 From, Vector2 To)> Paths { get; set; } = [];

    /// <summary>In metres.</summary>
    public float PathWidth { get; set; } = 2.3f;

    /// <summary>Under the open sky the ground is dappled, and sight reaches some way into the trees around the floor.</summary>
    public bool IsOutdoors { get; set; }
}
