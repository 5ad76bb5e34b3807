namespace Engine;

/// <summary>A band through points of the world that always faces the camera.</summary>
public class LineView : Component
{
    public List<Vector3> Points { get; } = [];

    public Colour Colour { get; set; } = Colour.White;

    /// <summary>In metres.</summary>
    public float Width { get; set; } = 0.05f;
}
