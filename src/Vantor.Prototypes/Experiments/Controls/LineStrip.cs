namespace Vantor.Prototypes.Experiments.Controls;

/// <summary>A line whose points are its object's own, so that it moves and turns with it.</summary>
public sealed class LineStrip : LineView
{
    public Vector3[] LocalPoints { get; set; } = [];

    /// <summary>Whether the last point is joined to the first.</summary>
    public bool IsLoop { get; set; }

    protected override void OnLateUpdate()
    {
        Points.Clear();
        foreach (Vector3 point in LocalPoints)
            Points.Add(Vector3.Transform(point, Object.WorldMatrix));
        if (IsLoop && Points.Count > 0)
            Points.Add(Points[0]);
    }
}
