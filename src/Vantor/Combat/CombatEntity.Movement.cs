using CorvaneCore.FixedPoint;

namespace Vantor.Combat;

partial class CombatEntity
{
    /// <summary>Keeps rounding from leaving a fighter a hair out of reach.</summary>
    static readonly Fp32 ReachTolerance = Fp32.Fraction(1, 2000);

    CombatEntity? _target;
    Fp32Vector2 _notAppliedMovement;

    /// <summary>Where the fighter stood at the start of the tick. Everybody decides by these places.</summary>
    public Fp32Vector2 Position { get; set; } = Fp32Vector2.FromVector2(spec.Position);

    public Fp32Vector2 ModifiedPosition => Position + _notAppliedMovement;

    public void AddMovement(Fp32Vector2 distance) => _notAppliedMovement += distance;

    /// <summary>Takes the steps of this tick, once everybody has acted.</summary>
    public void Sync() => (Position, _notAppliedMovement) = (ModifiedPosition, Fp32Vector2.Zero);

    public void ResetTarget() => _target = null;

    void KeepOrChooseTarget(in Turn turn)
    {
        if (_target is { IsAlive: true } && Array.IndexOf(turn.Enemies, _target) >= 0)
            return;

        _target = Nearest(turn.Enemies, static enemy => enemy.Spec.Taunting) ?? Nearest(turn.Enemies, static enemy => enemy.IsAlive);
        if (_target is null)
            return;

        turn.Random.Next(1);   // The pick among the one nearest decides nothing, but every later draw counts on it.
        _strikeCounter = 0;
        OnTargetChange?.Invoke(_target.Position.ToVector2());
    }

    /// <summary>Of equally near ones, the first.</summary>
    CombatEntity? Nearest(CombatEntity[] fighters, Predicate<CombatEntity> counts)
    {
        CombatEntity? nearest = null;
        foreach (CombatEntity fighter in fighters)
        {
            if (counts(fighter) && (nearest is null || SquaredDistanceTo(fighter) < SquaredDistanceTo(nearest)))
                nearest = fighter;
        }
        return nearest;
    }

    /// <summary>Takes a step toward the target; false when it is within reach.</summary>
    bool Approach(CombatEntity target, in Turn turn)
    {
        Fp32Vector2 way = target.Position - Position;
        Fp32 distance = way.Length();
        if (distance - Fp32.FromFloat(target.Stats.BodySize) <= Fp32.FromFloat(Stats.AttackRange) + ReachTolerance)
            return false;

        AddMovement(way / distance * Fp32.FromFloat(Stats.MoveSpeed) / turn.TicksPerSecond);
        OnPositionChange?.Invoke(ModifiedPosition.ToVector2());
        return true;
    }

    Fp32 SquaredDistanceTo(CombatEntity other) => (other.Position - Position).LengthSquared();

    static Fp32Vector2 CentreOf(CombatEntity[] fighters) =>
        fighters.Aggregate(Fp32Vector2.Zero, (sum, fighter) => sum + fighter.Position) / fighters.Length;
}
