using Vantor.GameData;

namespace Vantor.Gameplay.Encounters.Specs;

/// <summary>A pet that waits in a cage.</summary>
public readonly record struct PetEncounterSpec(PetType PetType, int Level) : IEncounterSpec;
