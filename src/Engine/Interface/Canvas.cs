namespace Engine;

/// <summary>
/// Puts the element that carries it on the screen, wherever that element hangs in the scene, even inside another canvas.
/// A window shows at least 1920 x 1080 units; a wider or higher one shows more.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>The scale of canvases in the world.</summary>
    public const float UnitsPerMetre = 100;

    static readonly Vector2 LeastUnits = new(1920, 1080);

    /// <summary>A higher order lies in front; of equals, the one that was shown last.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            TakePlace();
        }
    }

    /// <summary>
    /// Makes it a sign that stands on the parent of its element, faces the camera and is as large as its content.
    /// Such signs lie behind all other canvases.
    /// </summary>
    public bool IsInWorld
    {
        get;
        set
        {
            field = value;
            TakePlace();
        }
    }

    /// <summary>
    /// For a sign: so many units at the top of the window stay free. It sinks to keep below them, as far as the ground, and then isn't shown.
    /// </summary>
    public float? Headroom { get; set; }

    /// <summary>A hidden canvas is neither drawn nor touched, while its components go on working.</summary>
    public bool IsVisible
    {
        get;
        set
        {
            if (value && !field)
                Root.ComeIntoView();
            field = value;
        }
    } = true;

    public bool TakesInput { get; set; } = true;

    /// <summary>Keeps all keys from the canvases behind it, also from those of their controls that can still be seen.</summary>
    public bool IsModal { get; set; }

    /// <summary>Makes it a part of an element elsewhere, as a hint that points at a button: that gets its clicks. Keys pass through it.</summary>
    public Element? StandsFor { get; set; }

    public Element Root => (Element)Object;

    /// <summary>0 before the first layout, and for a sign that is behind the camera or has no room.</summary>
    public float PixelsPerUnit { get; private set; }

    /// <summary>Its top left corner in the window, in pixels.</summary>
    public Vector2 Corner { get; private set; }

    public bool IsShown => IsVisible && PixelsPerUnit > 0;

    internal Matrix3x2 ToWindow => Matrix3x2.CreateScale(PixelsPerUnit) with { Translation = Corner };

    /// <summary>The scale of all canvases that aren't in the world.</summary>
    public static float PixelsPerUnitOf(Vector2 window)
    {
        Vector2 scales = Vector2.Max(window, Vector2.One) / LeastUnits;
        return MathF.Min(scales.X, scales.Y);
    }

    internal bool Covers(Canvas other) => (!IsInWorld, Order).CompareTo((!other.IsInWorld, other.Order)) > 0;

    internal void LayOut()
    {
        float scale = PixelsPerUnitOf(Game.WindowSize);
        Root.Arrange(new(Vector2.Zero, Game.WindowSize / scale), IsInWorld ? Anchor.TopLeft : Anchor.Fill);
        (Corner, PixelsPerUnit) = IsInWorld ? SeenByCamera(Root.Parent!.Position) : (Vector2.Zero, scale);
    }

    protected override void OnCreate() => Root.BecomeRootOf(this);

    protected override void OnEnable() => Game.Sort(this);

    protected override void OnDisable() => Game.Sort(this);

    (Vector2 Corner, float Scale) SeenByCamera(Vector3 foot)
    {
        Camera? camera = Game.Camera;
        if (camera?.ToWindow(foot) is not { } pixel)
            return default;
        float scale = camera.PixelsPerMetre(foot) / UnitsPerMetre;
        float top = pixel.Y - (Root.Size.Y * scale), sinking = (Headroom * PixelsPerUnitOf(Game.WindowSize)) - top ?? 0;
        if (sinking > 0)
        {
            pixel.Y += sinking;
            if (!(pixel.Y <= camera.ToWindow(foot with { Y = 0 })?.Y))
                return default;
        }
        return (pixel - (Root.Place.At(new(0.5f, 1)) * scale), scale);
    }

    void TakePlace()
    {
        if (IsActive)
            Game.Sort(this);
    }
}
