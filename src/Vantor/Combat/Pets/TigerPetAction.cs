namespace Vantor.Combat.Pets;

/// <summary>The tiger leaps in as a fighter of its own, or is called back.</summary>
public sealed record TigerPetAction(int MaxHealth, int MinDamage, int MaxDamage, float AttackRange, float AttackCooldown, int HealingEffectPercentage)
    : PetAction;
