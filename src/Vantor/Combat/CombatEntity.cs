using CorvaneCore.FixedPoint;
using CorvaneCore.Logging;
using Vantor.Combat.Events;
using Vantor.Combat.Pets;

namespace Vantor.Combat;

/// <summary>
/// One fighter: the hero, an enemy or the tiger. It computes in fixed point and knows no scene;
/// whoever builds it may listen to what happens. The order of all draws is part of every stored fight.
/// </summary>
public sealed partial class CombatEntity(CombatEntitySpec spec)
{
    static readonly SimulationDebugOptions NoSwitches = new();

    Fp32 _stunRemainingTicks;
    Fp32 _stunDurationTicks;
    DamageOverTime _poison;
    DamageOverTime _fire;

    public CombatEntitySpec Spec => spec;
    public TargetType TargetType => spec.TargetType;
    public int Health { get; set => field = int.Max(0, value); } = int.Max(0, spec.Health);
    public int Mana { get; set => field = int.Max(0, value); } = int.Max(0, spec.Mana);
    public bool IsAlive => Health > 0;
    public SimulationDebugOptions? DebugOptions { get; set; }

    public Action<AttackReport>? OnAttack { get; set; }
    public Action<Vector2>? OnPositionChange { get; set; }
    public Action<Vector2>? OnTargetChange { get; set; }
    public Action<HealthChange>? OnHealthChange { get; set; }
    public Action<int>? OnManaChange { get; set; }
    public Action<SpellEffect>? OnSpellEffect { get; set; }
    public Action<AffixEffect>? OnAffixEffect { get; set; }

    /// <summary>The share of the cooldown that is left.</summary>
    public Action<Fp32>? OnSpellCooldownProgress { get; set; }

    /// <summary>The share of the cooldown that is left.</summary>
    public Action<Fp32>? OnPetActionCooldownProgress { get; set; }

    /// <summary>The tiger is sent to a place, or without an action, called back.</summary>
    public Action<PetAction?, Vector2>? OnSpawnPet { get; set; }

    public Action<Vector2, IReadOnlyList<Hit>>? OnPetActionUsage { get; set; }
    public Action<Vector2, IReadOnlyList<Hit>>? OnPetPassiveTrigger { get; set; }

    public Action<Tracker>? AddTrackerCallback { get; set; }

    CombatSpec Stats => spec.CombatSpec;

    SimulationDebugOptions Switches => DebugOptions ?? NoSwitches;

    public CombatEntityState GetDebugState() => new(Health, Mana, ModifiedPosition);

    /// <summary>One tick; true when the fighter did or suffered anything. One who was killed earlier in this tick still acts.</summary>
    internal bool TryTick(in Turn turn)
    {
        KeepOrChooseTarget(turn);
        if (turn.Orders.IsEscaping)
        {
            CoolDownPetAction();
            CountDown(ref _petPassiveCooldownTicks);
            return false;
        }

        if (SpendsTickOnSpell(turn))
            return true;

        UsePetAction(turn);
        Fp32 petSpeedBonus = UsePetPassive(turn);
        bool isActive = _target != null || _poison.IsRunning || _fire.IsRunning;
        SufferPoison(turn);
        SufferFire(turn);
        if (SufferStun(turn))
            return true;

        if (_target is { } target && !Approach(target, turn) && _attackCooldownTicks <= 0)
            Attack(target, petSpeedBonus, turn);

        CoolDownSpell(turn);
        CountDown(ref _attackCooldownTicks);
        return isActive;
    }

    /// <summary>The dead take no notice.</summary>
    internal void Hurt(int damage, HealthChangeSource source, bool isFinalFromOvertime = false)
    {
        if (IsAlive)
            ChangeHealth(-damage, source, isFinalFromOvertime);
    }

    /// <summary>Healing is not capped by the fighter's full health.</summary>
    void ChangeHealth(int raw, HealthChangeSource source, bool isFinalFromOvertime = false)
    {
        int before = Health;
        Health += raw;
        OnHealthChange?.Invoke(new(raw, Health - before, source, !IsAlive, isFinalFromOvertime));
    }

    void ChangeMana(int amount)
    {
        Mana += amount;
        OnManaChange?.Invoke(amount);
    }

    void Stun(Fp32 ticks) => _stunDurationTicks = _stunRemainingTicks += ticks;

    bool SufferStun(in Turn turn)
    {
        if (_stunRemainingTicks <= 0)
            return false;

        turn.Logger?.LogTrace($"is stunned for {_stunRemainingTicks} ticks");
        _stunRemainingTicks -= 1;
        OnAffixEffect?.Invoke(new(AffixFlags.FirstStrikeAllStun, _stunRemainingTicks.ToFloat() / _stunDurationTicks.ToFloat()));
        return true;
    }

    void SufferPoison(in Turn turn)
    {
        if (!_poison.IsRunning)
            return;

        turn.Logger?.LogTrace($"is poisoned for {_poison.RemainingTicks} ticks");
        Suffer(ref _poison, HealthChangeSource.PoisonWeaponDamage);
        float fullTicks = AffixConstants.FirstStrikePoisonDuration * turn.TicksPerSecond.ToFloat();
        OnAffixEffect?.Invoke(new(AffixFlags.FirstStrikePoison, _poison.RemainingTicks.ToFloat() / fullTicks));
    }

    void SufferFire(in Turn turn)
    {
        if (!_fire.IsRunning)
            return;

        turn.Logger?.LogTrace($"is on fire for {_fire.RemainingTicks} ticks");
        Suffer(ref _fire, HealthChangeSource.FireSpellDamageOverTime);
    }

    void Suffer(ref DamageOverTime effect, HealthChangeSource source)
    {
        if (effect.Tick() is > 0 and var damage)
            Hurt(damage, source, isFinalFromOvertime: effect.RemainingTicks == 0);
    }

    /// <summary>False when the cooldown had run out already. It may end a little below 0, and that rest carries over.</summary>
    static bool CountDown(ref Fp32 ticks)
    {
        if (ticks <= 0)
            return false;

        ticks -= 1;
        return true;
    }
}
