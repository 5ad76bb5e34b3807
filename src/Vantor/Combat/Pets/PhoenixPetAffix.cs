namespace Vantor.Combat.Pets;

/// <summary>Heals the hero every few seconds.</summary>
public sealed record PhoenixPetAffix(int MinHeal, int MaxHeal, float PassiveCooldown) : PetAffix;
