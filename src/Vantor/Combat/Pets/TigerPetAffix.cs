namespace Vantor.Combat.Pets;

/// <summary>The hero attacks faster, by percent, while the tiger stays at his side.</summary>
public sealed record TigerPetAffix(int AttackSpeedBonus) : PetAffix;
