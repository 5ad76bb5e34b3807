namespace Vantor.Combat.Pets;

/// <summary>Damages every enemy, a few times in a run.</summary>
public sealed record PhoenixPetAction(int ActiveUsageCap, int ActiveDamage, float ActiveCooldown) : PetAction;
