namespace Engine;

/// <summary>
/// A piece of the interface. Layout gives it a place, in canvas units from the top left.
/// Position, rotation and scale move it from there, around its middle, without disturbing its neighbours.
/// </summary>
public abstract partial class Element : SceneObject
{
    Canvas? _ownCanvas;

    /// <summary>From 0 to 1, for this element and all in it. What can't be seen still takes the pointer.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>From 0 to 1: how much brighter the images in this element shine.</summary>
    public float Glow { get; set; }

    /// <summary>Cuts off what stands out of this element, for the eye and for the pointer.</summary>
    public bool Clips { get; set; }

    /// <summary>How far it is moved from its place.</summary>
    public Vector2 Shift
    {
        get => LocalPosition.AsVector2();
        set => LocalPosition = new(value, 0);
    }

    /// <summary>Clockwise, in degrees.</summary>
    public float Turn
    {
        get => float.RadiansToDegrees(2 * MathF.Atan2(LocalRotation.Z, LocalRotation.W));
        set => LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(value));
    }

    /// <summary>The canvas that shows it.</summary>
    public Canvas? Canvas => _ownCanvas ?? Holder?.Canvas;

    /// <summary>The element that lays it out and draws it; none for the root of a canvas.</summary>
    public Element? Holder => _ownCanvas is null ? Parent as Element : null;

    /// <summary>The children that it lays out and draws, back to front.</summary>
    public ShownChildren Shown => new(Children);

    /// <summary>Leads from its own units to pixels of the window.</summary>
    public Matrix3x2 ToWindow
    {
        get
        {
            Matrix4x4 world = WorldMatrix;
            var toCanvas = new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
            return Canvas is { } canvas ? toCanvas * canvas.ToWindow : toCanvas;
        }
    }

    /// <summary>In pixels.</summary>
    public Vector2 MiddleInWindow => Vector2.Transform(Size / 2, ToWindow);

    /// <summary>The pixels that it covers while it is at rest.</summary>
    public Vector2 PixelSize => Size * (Canvas?.PixelsPerUnit ?? 0);

    /// <summary>Where it is seen, in the units of a canvas that fills the window. Pointer events count in the same.</summary>
    public Box BoxOnScreen => Box.Between(Vector2.Transform(Vector2.Zero, ToScreen), Vector2.Transform(Size, ToScreen));

    internal bool IsHeldByParent => IsActive && _ownCanvas is null;

    private protected override SceneObject? Space => Holder;

    private protected override Matrix4x4 LocalMatrix
    {
        get
        {
            Matrix4x4 posed = base.LocalMatrix;
            posed.Translation += new Vector3(Place.Middle, 0) - Vector3.TransformNormal(new(Size / 2, 0), posed);
            return posed;
        }
    }

    Matrix3x2 ToScreen => ToWindow * Matrix3x2.CreateScale(1 / Engine.Canvas.PixelsPerUnitOf(Game.WindowSize));

    /// <summary>Where a point of the screen, such as that of a pointer event, lies from this element's top left corner.</summary>
    public Vector2 FromScreen(Vector2 point) => Matrix3x2.Invert(ToScreen, out Matrix3x2 back) ? Vector2.Transform(point, back) : Size / 2;

    /// <summary>Shifts it so that its middle lies on a point of the screen.</summary>
    public void CentreOn(Vector2 point) => Shift = (Holder?.FromScreen(point) ?? point) - Place.Middle;

    public Task FadeTo(float opacity, Motion motion, CancellationToken token = default)
    {
        float start = Opacity;
        return Animate(motion, share => Opacity = start + ((opacity - start) * share), token);
    }

    internal void BecomeRootOf(Canvas canvas)
    {
        _ownCanvas = canvas;
        MarkMoved();
        Parent?.OnChildrenChanged();
    }
}
