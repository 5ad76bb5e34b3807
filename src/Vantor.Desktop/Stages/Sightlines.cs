using Vantor.Desktop.Graphics;
using Vantor.Desktop.Models;

namespace Vantor.Desktop.Stages;

/// <summary>The lines from all who must be seen to the camera. They tell which models are in the way.</summary>
sealed class Sightlines
{
    /// <summary>In metres. A line passes above the knees, and begins outside the body, which may touch a wall behind it.</summary>
    const float Height = 0.5f, Clearance = 0.6f;

    /// <summary>In metres: half the width of a body, which is hidden also by what its line narrowly misses.</summary>
    const float Margin = 0.35f;

    readonly List<Ray> _lines = [];

    public void Clear() => _lines.Clear();

    public void Add(Vector3 feet, Vector3 eye)
    {
        Vector3 start = feet + new Vector3(0, Height, 0), towardsEye = Vector3.Normalize(eye - start);
        _lines.Add(new(start + (towardsEye * Clearance), towardsEye));
    }

    public bool Cross(Bounds box) => Cross(box, Matrix4x4.Identity);

    /// <summary>The box turns with the model, or a house that stands askew would fade for somebody at its door.</summary>
    public bool AreBlockedBy(ModelView view, Shape shape) =>
        view.GivesWay && Matrix4x4.Invert(Shape.PlaceOf(view), out Matrix4x4 toModel) && Cross(shape.Bounds, toModel);

    bool Cross(Bounds box, in Matrix4x4 toBox)
    {
        foreach (Ray line in _lines)
        {
            if (box.Grow(Margin).IsHitBy(new(Vector3.Transform(line.Start, toBox), Vector3.TransformNormal(line.Direction, toBox))))
                return true;
        }
        return false;
    }
}
