namespace Vantor.Combat.Pets;

/// <summary>Stuns every enemy for some seconds, a few times in a run.</summary>
public sealed record DragonPetAction(int ActiveUsageCap, float ActiveDuration, float ActiveCooldown) : PetAction;
