namespace Vantor.Gameplay.Avatars;

/// <summary>An element that pops up at a point of the world, rises and fades. The point stays where it was when the character walks on.</summary>
public abstract class FloatingEffect : Component
{
    /// <summary>The canvas units per second at which texts and cards that queue up all rise, so that none overtakes another.</summary>
    private protected const float Pace = 170;

    const float PopSeconds = 0.18f, FadeSeconds = 0.3f;

    /// <summary>In canvas units.</summary>
    const float ScreenMargin = 10;

    Vector3 _worldPosition;
    float _age;

    /// <summary>Also while it waits for its turn.</summary>
    public bool IsPlaying { get; private set; }

    private protected Element Element => (Element)Object;

    private protected float Seconds { get; set; }

    /// <summary>In canvas units per second; below 0 it sinks.</summary>
    private protected float Rise { get; set; }

    /// <summary>The size at which it appears, before it settles at 1.</summary>
    private protected float FirstSize { get; set; }

    /// <summary>In canvas units.</summary>
    private protected Vector2 Offset { get; set; }

    private protected bool StaysOnScreen { get; set; }

    private protected void Play(Vector3 worldPosition, float delay)
    {
        (_worldPosition, _age, IsPlaying, Object.IsActive) = (worldPosition, -delay, true, true);
        Element.LayOutNow();
        Pose();
    }

    protected override void OnLateUpdate()
    {
        _age += Time.Delta;
        Object.IsActive = IsPlaying = _age < Seconds;
        Pose();
    }

    void Pose()
    {
        if (Game.Camera?.ToWindow(_worldPosition) is not { } pixel || _age < 0)
        {
            Element.Opacity = 0;
            return;
        }
        Element.Opacity = Math.Clamp((Seconds - _age) / FadeSeconds, 0, 1);
        Element.Scale = new(float.Lerp(FirstSize, 1, Ease.OutBack(MathF.Min(_age / PopSeconds, 1))));

        float scale = Canvas.PixelsPerUnitOf(Game.WindowSize);
        Vector2 middle = (pixel / scale) + Offset - new Vector2(0, Rise * _age);
        Vector2 margin = (Element.Size / 2) + new Vector2(ScreenMargin);
        Element.CentreOn(StaysOnScreen ? Vector2.Min(Vector2.Max(middle, margin), (Game.WindowSize / scale) - margin) : middle);
    }
}
