using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Fights.Presentation;

/// <summary>
/// Where a fighter is seen to stand. In the fight nobody blocks anybody, so all end up on one spot; on screen their figures
/// step aside, while the object above this one stays where the fight has it.
/// </summary>
public sealed class Footing : Component
{
    /// <summary>In metres. Even a bat takes up as much room as its health bar and its numbers need.</summary>
    const float SmallestRadius = 0.8f, LongestLimb = 1, FarthestAside = 3.2f;

    /// <summary>In metres a second.</summary>
    public const float FastestStep = 4.5f;

    /// <summary>The share of the way that <see cref="DriftTo"/> covers in a second.</summary>
    const float SettleRate = 8;

    /// <summary>Longer frames would overshoot.</summary>
    const float LongestFrame = 0.05f;

    ModelInfo _body = null!;
    Vector3? _lastPlace;

    /// <summary>From the fighter's own place to the figure's.</summary>
    public Vector2 Aside { get; private set; }

    public Vector3 FighterPlace => Object.Parent!.Position;

    public Vector3 Place => FighterPlace + Aside.Raised();

    /// <summary>How fast the figure is seen to move, in metres a second.</summary>
    public float Speed { get; private set; }

    /// <summary>A spider's legs count too, though they stop nobody.</summary>
    public float Radius => MathF.Max(_body.Bodies[0].Radius, Math.Clamp(_body.Max.X, SmallestRadius, LongestLimb));

    /// <summary>How far it sticks out in front: a wolf is much longer than wide.</summary>
    public float Snout => MathF.Max(Radius, _body.Max.Z);

    /// <summary>The model, and all that is shown with it, belongs below the footing's object.</summary>
    public static Footing Below(SceneObject fighter, string model) =>
        fighter.Child("Figure").Add<Footing>(added => added._body = ModelInfo.Of(model));

    public void DriftTo(Vector2 aside) => Drift((aside - Aside) * SettleRate);

    public void Drift(Vector2 velocity) =>
        Aside = (Aside + (velocity.AtMost(FastestStep) * MathF.Min(Time.Delta, LongestFrame))).AtMost(FarthestAside);

    /// <summary>Puts the fighter where its figure is seen.</summary>
    public void Rejoin()
    {
        (Object.Parent!.Position, Aside) = (Place, Vector2.Zero);
        Object.LocalPosition = Vector3.Zero;
    }

    protected override void OnLateUpdate()
    {
        if (Aside != Vector2.Zero)
            Position = Place;
        if (Time.Delta > 0)
            Speed = float.Lerp(Speed, Vector3.Distance(Place, _lastPlace ?? Place) / Time.Delta, MathF.Min(Time.Delta / LongestFrame, 1));
        _lastPlace = Place;
    }
}
