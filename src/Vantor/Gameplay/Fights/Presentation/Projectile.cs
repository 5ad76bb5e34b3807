using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Fights.Presentation;

/// <summary>Something shot or thrown. It flies in a straight line, reports its arrival and is gone.</summary>
public sealed class Projectile : Component
{
    /// <summary>How long every shot of a fight is in the air, however far it goes.</summary>
    public const float FlightSeconds = 0.15f;

    /// <summary>A shot is in the air for a few frames only: it is its trail that the eye catches.</summary>
    static readonly Colour Streak = Colour.Parse("#fff3d6");

    Vector3 _target;
    float _secondsLeft;
    Action? _onReach;

    /// <summary>A projectile that looks like a model such as "arrow" or "bolt_red", and may glow.</summary>
    public static Template<Projectile> Template(string model, Colour? glow = null) => new(model, projectile =>
    {
        // These models hover at chest height above their origin.
        ModelInfo info = ModelInfo.Of(model);
        projectile.Object.AddModel(model, at: new(0, -(info.Min.Y + info.Max.Y) / 2, 0));
        projectile.Object.Add<TrailView>(trail => (trail.Colour, trail.Width, trail.Seconds) = (glow ?? Streak, glow is null ? 0.12f : 0.3f, 0.1f));
        if (glow is { } colour)
            projectile.Object.Add<PointLight>(light => (light.Colour, light.Range, light.Strength) = (colour, 4, 2));
    });

    public void Init(Vector3 from, Vector3 to, float flightTime, Action? onReachCallback)
    {
        (Position, _target, _secondsLeft, _onReach) = (from, to, flightTime, onReachCallback);
        Object.Rotation = Quaternion.LookAlong(to - from);
    }

    protected override void OnUpdate()
    {
        // Counting time, not distance, also brings home a shot that starts on its target.
        if (_secondsLeft < Time.Delta)
        {
            Object.Destroy();
            _onReach?.Invoke();
        }
        else if (Time.Delta > 0)
        {
            Position = Vector3.Lerp(Position, _target, Time.Delta / _secondsLeft);
            _secondsLeft -= Time.Delta;
        }
    }
}
