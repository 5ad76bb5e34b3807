namespace Vantor.Combat.Masteries;

/// <summary>Hides the hero for some seconds. The fight only charges for it; the encounter takes him out.</summary>
public sealed record InvisibilityMastery(int ManaCost, float Duration) : SpellMastery("Invisibility", ManaCost);
