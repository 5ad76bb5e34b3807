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

    /// <summary>In metres. So far may leaves, eaves and torches reach out of a model, above somebody who stands before it.</summary>
    const float Overhang = 1;

    /// <summary>Somebody is before a side of a model if he is so many metres from it, and his line leaves it at least at this slant.</summary>
    const float LeastGap = 0.25f, LeastSlant = 0.2f;

    readonly List<Ray> _lines = [];

    public void Clear() => _lines.Clear();

    public void Add(Vector3 feet, Vector3 eye)
    {
        Vector3 start = feet + new Vector3(0, Height, 0), towardsEye = Vector3.Normalize(eye - start);
        _lines.Add(new(start, towardsEye));
    }

    /// <summary>Whether anything in the box can be in the way.</summary>
    public bool Cross(Bounds box)
    {
        foreach (Ray line in _lines)
        {
            if (Crosses(line, box))
                return true;
        }
        return false;
    }

    public bool AreBlockedBy(ModelView view, Shape shape) =>
        view.GivesWay && Matrix4x4.Invert(Shape.PlaceOf(view), out Matrix4x4 toModel) && AreBlockedBy(shape.Bounds, toModel);

    /// <summary>The box turns with the model, or a house that stands askew would fade for somebody at its door.</summary>
    public bool AreBlockedBy(Bounds box, in Matrix4x4 toBox)
    {
        foreach (Ray line in _lines)
        {
            var turned = new Ray(Vector3.Transform(line.Start, toBox), Vector3.TransformNormal(line.Direction, toBox));
            if (Crosses(turned, box) && !BeginsBefore(turned, box))
                return true;
        }
        return false;
    }

    static bool Crosses(Ray line, Bounds box) => box.Grow(Margin).IsHitBy(new(line.At(Clearance), line.Direction));

    /// <summary>Who leans against a hedge stands in its box, and yet on the camera's side of it.</summary>
    static bool BeginsBefore(Ray line, Bounds box)
    {
        Vector3 fromMiddle = line.Start - box.Middle, core = Vector3.Max(box.HalfSize - new Vector3(Overhang), Vector3.Zero);
        return Leaves(fromMiddle.X, core.X, line.Direction.X) || Leaves(fromMiddle.Z, core.Z, line.Direction.Z);

        static bool Leaves(float place, float side, float slant) => MathF.Abs(place) > side + LeastGap && slant * MathF.Sign(place) > LeastSlant;
    }
}
