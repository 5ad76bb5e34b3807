using System.Collections;

namespace Vantor.Prototypes.Experiments.Controls;

/// <summary>The first sketch of a fighter. It shows its size and its reach as rings, and never came to blows.</summary>
public sealed partial class CombatTestController : Component
{
    const int RingPoints = 50;
    const float RingWidth = 0.05f;

    LineStrip _bodyLineRenderer = null!, _attackLineRenderer = null!;   // from the template

    public float BodySize { get; set; }
    public float MoveSpeed { get; set; }
    public float AttackRange { get; set; }
    public float AttackCooldown { get; set; }
    public int MinDamage { get; set; }
    public int MaxDamage { get; set; }
    public int HP { get; set; }

    /// <summary>The ring lies in the x-y plane of the strip's object.</summary>
    public static void SetupRangeRing(LineStrip strip, float range)
    {
        IEnumerable<float> angles = Enumerable.Range(0, RingPoints).Select(point => MathF.Tau * point / RingPoints);
        strip.LocalPoints = [.. angles.Select(angle => new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * range)];
        (strip.Width, strip.IsLoop) = (RingWidth, true);
    }

    /// <summary>Takes one empty step, as does <see cref="CoAttack"/>.</summary>
    public IEnumerator CoTakeDamage(int damage)
    {
        yield return null;
    }

    public IEnumerator CoAttack()
    {
        yield return null;
    }

    protected override void OnStart()
    {
        SetupRangeRing(_bodyLineRenderer, BodySize);
        SetupRangeRing(_attackLineRenderer, AttackRange);
    }
}
