using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Avatars;

/// <summary>An element that pops up at a point of the world, rises and fades. The point stays where it was when the character walks on.</summary>
public abstract class FloatingEffect : Component
{
    /// <summary>The canvas units per second at which texts and cards that queue up all rise, so that none overtakes another.</summary>
    private protected const float Pace = 130;

    const float PopSeconds = 0.18f, FadeSeconds = 0.3f;

    /// <summary>In canvas units.</summary>
    const float ScreenMargin = 10;

    /// <summary>In canvas units. Side by side two numbers need a gap, or they read as one; the space above and below letters may overlap.</summary>
    static readonly Vector2 Clearance = new(36, -8);

    /// <summary>In canvas units: so far it rises before it may cross a health bar.</summary>
    const float FreeRise = 50;

    /// <summary>In canvas units: so much lower it may start to stay below the top row. What still gets there fades on a short way.</summary>
    const float DeepestDrop = 240, FadeWay = 20;

    /// <summary>In canvas units, the shortest first. None leads far down, where the bodies are.</summary>
    static readonly Vector2[] Sidesteps =
        [.. from x in Enumerable.Range(-7, 15) from y in Enumerable.Range(-6, 8) orderby (x * x) + (y * y) select new Vector2(x, y) * 20];

    Vector3 _worldPosition;
    Vector2 _dodge;
    float _age;

    /// <summary>Also while it waits for its turn.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>What it covers of the canvas once it has settled; null while it isn't seen.</summary>
    internal Box? Room => IsPlaying && _age >= 0 && Game.Camera?.ToWindow(_worldPosition) is { } pixel
        ? Box.Around((pixel / Canvas.PixelsPerUnitOf(Game.WindowSize)) + Offset + _dodge - new Vector2(0, Rise * _age), Element.Size)
        : null;

    private protected Element Element => (Element)Object;

    private protected float Seconds { get; set; }

    /// <summary>In canvas units per second; below 0 it sinks.</summary>
    private protected float Rise { get; set; }

    /// <summary>The size at which it appears, before it settles at 1.</summary>
    private protected float FirstSize { get; set; }

    /// <summary>In canvas units.</summary>
    private protected Vector2 Offset { get; set; }

    private protected bool StaysOnScreen { get; set; }

    /// <summary>Moves to the nearest place that is free, if there is one close by. All rise alike, so none runs into another.</summary>
    /// <param name="standing">What doesn't rise, and shall stay in view for a while.</param>
    internal void Dodge(List<FloatingEffect> others, List<Box> standing)
    {
        if (Room is not { } room)
            return;
        float headroom = MathF.Max(0, HeadroomAtEnd(room));
        foreach (Vector2 step in Sidesteps)
        {
            Vector2 place = room.Middle + step;
            Box way = Box.Around(place - new Vector2(0, FreeRise / 2), room.Size + new Vector2(0, FreeRise + Clearance.Y));
            if (-step.Y <= headroom && !Covers(Box.Around(place, room.Size + Clearance), others) && !Covers(way, standing))
            {
                _dodge += step;
                break;
            }
        }
        Pose();
    }

    private protected void Play(Vector3 worldPosition, float delay)
    {
        (_worldPosition, _dodge, _age, IsPlaying, Object.IsActive) = (worldPosition, default, -delay, true, true);
        Element.LayOutNow();
        if (Room is { } room)
            _dodge.Y = Math.Clamp(-HeadroomAtEnd(room), 0, DeepestDrop);
        Pose();
    }

    protected override void OnLateUpdate()
    {
        _age += Time.Delta;
        Object.IsActive = IsPlaying = _age < Seconds;
        Pose();
    }

    static bool Meet(Box one, Box? other) => other?.Overlap(one).Size is { X: > 0, Y: > 0 };

    static bool Covers(Box room, List<Box> boxes)
    {
        foreach (Box box in boxes)
        {
            if (Meet(room, box))
                return true;
        }
        return false;
    }

    static float HeadroomOf(Box room) => room.Middle.Y - (room.Size.Y / 2) - Theme.TopRow;

    /// <summary>What will be left between it and the top row when it has risen all the way.</summary>
    float HeadroomAtEnd(Box room) => HeadroomOf(room) - (MathF.Max(0, Rise) * Seconds);

    bool Covers(Box room, List<FloatingEffect> others)
    {
        foreach (FloatingEffect other in others)
        {
            if (other != this && Meet(room, other.Room))
                return true;
        }
        return false;
    }

    void Pose()
    {
        if (Room is not { Middle: var middle } room)
        {
            Element.Opacity = 0;
            return;
        }
        Element.Opacity = Math.Clamp(MathF.Min((Seconds - _age) / FadeSeconds, StaysOnScreen ? 1 : 1 + (HeadroomOf(room) / FadeWay)), 0, 1);
        Element.Scale = new(float.Lerp(FirstSize, 1, Ease.OutBack(MathF.Min(_age / PopSeconds, 1))));

        float scale = Canvas.PixelsPerUnitOf(Game.WindowSize);
        Vector2 margin = (Element.Size / 2) + new Vector2(ScreenMargin);
        Element.CentreOn(StaysOnScreen ? Vector2.Min(Vector2.Max(middle, margin), (Game.WindowSize / scale) - margin) : middle);
    }
}
