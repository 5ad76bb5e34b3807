namespace Vantor.Combat.Events;

/// <summary>An attack that has been made. All its damage is dealt already.</summary>
/// <param name="Hits">The main target first.</param>
/// <param name="TimeToAttack">Ticks until the next attack.</param>
/// <param name="AreaDamage">What each of <paramref name="AreaTargets"/> took.</param>
public readonly record struct AttackReport(
    Hit[] Hits,
    HealthChangeSource Source,
    bool IsProjectileAttack,
    int MasteryStep,
    float TimeToAttack,
    int AreaDamage,
    CombatEntity[] AreaTargets);
