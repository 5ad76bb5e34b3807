namespace Vantor.Combat.Pets;

/// <summary>Scorches every enemy every few seconds.</summary>
public sealed record DragonPetAffix(int MinDamage, int MaxDamage, float PassiveCooldown) : PetAffix;
