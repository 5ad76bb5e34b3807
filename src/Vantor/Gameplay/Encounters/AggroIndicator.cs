namespace Vantor.Gameplay.Encounters;

/// <summary>The ring on the ground that shows how near the hero may come.</summary>
public sealed class AggroIndicator : Component
{
    const float FadeSeconds = 0.35f;

    /// <summary>By how much of its radius it widens while it fades.</summary>
    const float Swell = 0.15f;

    ModelView _view = null!;
    float _presence = 1;

    public static readonly Template<AggroIndicator> Threatening = Of("ring_red");
    public static readonly Template<AggroIndicator> Calm = Of("ring_blue");

    /// <summary>In metres.</summary>
    public float Radius
    {
        get;
        set
        {
            field = value;
            Pose(_presence);
        }
    }

    public void Show(bool isShown)
    {
        float from = _presence;
        Object.Animate(FadeSeconds, t => Pose(float.Lerp(from, isShown ? 1 : 0, t))).Drop(this);
    }

    static Template<AggroIndicator> Of(string model) =>
        new("Aggro ring", ring => ring._view = ring.Object.Add<ModelView>(view => (view.Model, view.ShadowRadius) = (model, 0)));

    void Pose(float presence)
    {
        float radius = Radius * (1 + (Swell * (1 - presence)));
        _presence = presence;
        _view.Tint = Colour.White.WithAlpha(presence);
        _view.IsEnabled = presence > 0;
        Object.Scale = new(radius, 1.15f, radius);   // it lies as high as a rug, and would vanish in one
    }
}
