namespace Vantor.Gameplay.Encounters.Specs;

/// <summary>The two blessings of an altar, each "Health", "Mana", "Damage" or "AttackSpeed" with its amount.</summary>
public readonly record struct AltarEncounterSpec(string? Story, string LeftBlessingName, string RightBlessingName, int LeftValue, int RightValie)
    : IEncounterSpec;
