namespace Engine;

/// <summary>Looks along its object's forward axis, for the window or for a picture, and converts between the world and pixels.</summary>
public sealed class Camera : Component
{
    readonly Func<Component, bool> _isOnItsLayers;

    public Camera() => _isOnItsLayers = component => component.IsActive && Layers.Contains(component.Object.Layer);

    /// <summary>Degrees between the top and the bottom of the view.</summary>
    public float FieldOfView { get; set; } = 40;

    /// <summary>Set for a view without perspective, such as a map's: the metres between its top and its bottom.</summary>
    public float? FlatHeight { get; set; }

    public IReadOnlyCollection<string> Layers { get; set; } = LayerNames.OfTheWorld;

    /// <summary>What lies behind everything. Without one the window shows the haze of its mood, and a picture stays transparent.</summary>
    public Colour? Background { get; set; }

    /// <summary>Where the view ends up; null is the window.</summary>
    public Picture? Picture { get; internal set; }

    /// <summary>Half the width and height of the view in metres; with perspective, one metre in front of the camera.</summary>
    public Vector2 HalfView
    {
        get
        {
            float halfHeight = FlatHeight / 2 ?? MathF.Tan(float.DegreesToRadians(FieldOfView / 2));
            return new(halfHeight * Size.X / Size.Y, halfHeight);
        }
    }

    Vector2 Size => Picture is { } picture ? picture.Size : Game.WindowSize;

    /// <summary>The active components of a kind on its layers, also those outside the view.</summary>
    public Found<T> FindAll<T>() where T : class => Game.World.FindAll<T>(_isOnItsLayers);

    /// <summary>The pixel at which a point appears; null for points behind the camera.</summary>
    public Vector2? ToWindow(Vector3 point)
    {
        Vector3 local = ToLocal(point);
        return local.Z > 0 ? (Size / 2) + (new Vector2(local.X, -local.Y) * PixelsPerMetreAt(local.Z)) : null;
    }

    /// <summary>How large a metre appears at a point.</summary>
    public float PixelsPerMetre(Vector3 point) => PixelsPerMetreAt(ToLocal(point).Z);

    /// <summary>The line of all points that appear at a pixel.</summary>
    public Ray ToRay(Vector2 pixel)
    {
        Vector2 offCentre = (pixel - (Size / 2)) / PixelsPerMetreAt(1);
        Vector3 sideways = Vector3.Transform(new(offCentre.X, -offCentre.Y, 0), Object.Rotation);
        return FlatHeight is null ? new(Position, Object.Forward + sideways) : new(Position + sideways, Object.Forward);
    }

    /// <summary>Where a pixel meets level ground of some height; null if it shows the sky.</summary>
    public Vector3? ToGround(Vector2 pixel, float height = 0)
    {
        Ray sight = ToRay(pixel);
        float steps = (height - sight.Start.Y) / sight.Direction.Y;
        return steps is > 0 and < float.PositiveInfinity ? sight.At(steps) : null;
    }

    float PixelsPerMetreAt(float depth) => Size.Y / (2 * HalfView.Y * (FlatHeight is null ? depth : 1));

    Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - Position, Quaternion.Conjugate(Object.Rotation));
}
