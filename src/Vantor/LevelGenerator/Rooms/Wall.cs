namespace Vantor.LevelGenerator.Rooms;

/// <summary>The place of a wall on a cell's edge, facing the cell. Its model comes last, when it is known from where the camera looks.</summary>
public abstract class Wall : Component
{
    /// <summary>The model, if the wall may be tall.</summary>
    public string TallModel { get; set; } = "";
}
