/*
 * Runs the hero's pet: an action that the player orders and a passive that works by itself. In
 * each tick that gets that far, TryTick calls UsePetAction and then UsePetPassive, whose result
 * speeds up the attack. The two share their cooldowns: the passive rests while the action cools
 * down, and an action can suspend the passive by setting its cooldown to Suspended.
 */
using CorvaneCore.FixedPoint;
using CorvaneCore.Logging;
using Vantor.Combat.Events;
using Vantor.Combat.Masteries;
using Vantor.Combat.Pets;

namespace Vantor.Combat;

// The pet acts through the hero's fighter. Only the tiger, once it has leapt in, is a fighter of its own.
partial class CombatEntity
{
    /// <summary>A passive cooldown that outlasts any fight.</summary>
    static readonly Fp32 Suspended = Fp32.MaxValue;

    Fp32 _petPassiveCooldownTicks;
    Fp32 _petActiveCooldownTicks;
    /// <summary>
    /// The full length of the running cooldown, needed to report the share that is left.
    /// </summary>
    Fp32 _petActiveCooldownTicksInitial;

    /// <summary>The first passive comes after half the usual wait.</summary>
    public void InitializePetAffixCooldown(float ticksPerSecond)
    {
        float seconds = Stats.PetAffix switch
        {
            DragonPetAffix dragon => dragon.PassiveCooldown,
            PhoenixPetAffix phoenix => phoenix.PassiveCooldown,
            _ => 0,
        };
        // With 8 seconds and 10 ticks per second, the first wait is 40 ticks. The tiger has no
        // cooldown and starts at 0, which SendOrRecallTiger relies on.
        _petPassiveCooldownTicks = Fp32.FromFloat(seconds * ticksPerSecond * 0.5f);
    }

    /// <summary>
    /// Still true in the tick that uses up the last of the cooldown, so a new action has to wait
    /// for the next one.
    /// </summary>
    bool CoolDownPetAction()
    {
        if (!CountDown(ref _petActiveCooldownTicks))
            return false;

        OnPetActionCooldownProgress?.Invoke(ShareLeft(_petActiveCooldownTicks, _petActiveCooldownTicksInitial));
        return true;
    }

    void UsePetAction(in Turn turn)
    {
        // The countdown stands first so that it runs without an order too. An order given during
        // the cooldown is dropped.
        if (CoolDownPetAction() || turn.Orders.PetActionArguments is not var (action, isLastUsage))
            return;

        // CentreOf divides by the number of enemies, so with none the action counts as null and no
        // case runs.
        switch (turn.Enemies.Length > 0 ? action : null)
        {
            case DragonPetAction dragon:
                SendDragon(dragon, turn);
                break;
            case PhoenixPetAction phoenix:
                SendPhoenix(phoenix, isLastUsage, turn);
                break;
            case TigerPetAction tiger:
                SendOrRecallTiger(tiger, turn);
                break;
        }
        // The Send methods have set the new length by now, so this must come after them.
        _petActiveCooldownTicks = _petActiveCooldownTicksInitial;
    }

    void SendDragon(DragonPetAction action, in Turn turn)
    {
        foreach (CombatEntity enemy in turn.Enemies)
            enemy.Stun(turn.Ticks(action.ActiveDuration));
        _petActiveCooldownTicksInitial = turn.Ticks(action.ActiveCooldown);
        OnPetActionUsage?.Invoke(CentreOf(turn.Enemies).ToVector2(), []);
    }

    void SendPhoenix(PhoenixPetAction action, bool isLastUsage, in Turn turn)
    {
        // The list is complete before anyone is hurt, and holds the living only.
        Hit[] hits = [.. turn.Enemies.Where(enemy => enemy.IsAlive).Select(enemy => new Hit(enemy, action.ActiveDamage))];
        foreach (Hit hit in hits)
            hit.Target.Hurt(hit.Damage, HealthChangeSource.PetActiveDamage);
        // After its last use the phoenix heals no more.
        if (isLastUsage)
            _petPassiveCooldownTicks = Suspended;
        _petActiveCooldownTicksInitial = turn.Ticks(action.ActiveCooldown);
        OnPetActionUsage?.Invoke(CentreOf(turn.Enemies).ToVector2(), hits);
    }

    /// <summary>The tiger is away exactly while its passive is suspended.</summary>
    void SendOrRecallTiger(TigerPetAction action, in Turn turn)
    {
        // Compares with 0, not with Suspended, because CountDown takes 1 off a suspended cooldown
        // in each tick.
        bool isSent = _petPassiveCooldownTicks == 0;
        _petPassiveCooldownTicks = isSent ? Suspended : 0;
        // Half a second, whatever the action says; this only spaces out sending and recalling.
        _petActiveCooldownTicksInitial = turn.TicksPerSecond / 2;
        turn.Logger?.LogTrace(
            $"_petPassiveCooldownTicks is {_petPassiveCooldownTicks} _petActiveCooldownTicksInitial is {_petActiveCooldownTicksInitial}");
        OnSpawnPet?.Invoke(isSent ? action : null, ((CentreOf(turn.Enemies) + Position) / 2).ToVector2());
    }

    /// <summary>Returns the share by which the pet speeds up an attack in this tick.</summary>
    Fp32 UsePetPassive(in Turn turn)
    {
        // CountDown comes first so that the passive cools down during the action's cooldown as
        // well.
        if (CountDown(ref _petPassiveCooldownTicks) || _petActiveCooldownTicks > 0)
            return 0;

        switch (Stats.PetAffix)
        {
            case TigerPetAffix tiger:
                return CheerOn(tiger, turn);
            // A hero killed earlier in this tick still gets here, hence IsAlive. With no enemies
            // the cooldown stays used up and the dragon tries again next tick.
            case DragonPetAffix dragon when IsAlive && turn.Enemies.Length > 0:
                Scorch(dragon, turn);
                break;
            case PhoenixPetAffix phoenix when IsAlive:
                Mend(phoenix, turn);
                break;
        }
        return 0;
    }

    Fp32 CheerOn(TigerPetAffix tiger, in Turn turn)
    {
        // Lifts a rest below 0 to exactly 0, the value that SendOrRecallTiger tests for.
        _petPassiveCooldownTicks = 0;
        // Percent become a share: 25 gives 0.25, and Attack divides its cooldown by 1.25.
        var bonus = Fp32.FromFloat(tiger.AttackSpeedBonus / 100f);
        turn.Logger?.LogTrace($"petAttackSpeedBonus is {bonus}");
        return bonus;
    }

    /// <summary>Also draws for, and reports, an enemy who fell earlier in this tick.</summary>
    void Scorch(DragonPetAffix dragon, in Turn turn)
    {
        var hits = new Hit[turn.Enemies.Length];
        for (int i = 0; i < hits.Length; i++)
        {
            hits[i] = new(turn.Enemies[i], turn.Between(dragon.MinDamage, dragon.MaxDamage));
            // Hurt would skip the fallen, so this calls ChangeHealth directly.
            hits[i].Target.ChangeHealth(-hits[i].Damage, HealthChangeSource.PetPassiveDamage);
        }
        OnPetPassiveTrigger?.Invoke(CentreOf(turn.Enemies).ToVector2(), hits);
        _petPassiveCooldownTicks = turn.Ticks(dragon.PassiveCooldown);
    }

    void Mend(PhoenixPetAffix phoenix, in Turn turn)
    {
        int amount = turn.Between(phoenix.MinHeal, phoenix.MaxHeal);
        ChangeHealth(amount, HealthChangeSource.PetPassiveHeal);
        // This mastery only describes the heal to listeners. Nothing is cast or paid, and IsManual
        // tells it from the player's own spell.
        OnSpellEffect?.Invoke(new(new HealMastery(ManaCost: 0, amount), Position.ToVector2(), IsManual: false));
        OnPetPassiveTrigger?.Invoke(Position.ToVector2(), []);
        _petPassiveCooldownTicks = turn.Ticks(phoenix.PassiveCooldown);
    }
}
