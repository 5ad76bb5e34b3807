namespace Vantor.Gameplay.Encounters.Specs;

/// <summary>What the level generator says about one encounter; the encounter's <c>FromSpec</c> reads it.</summary>
public interface IEncounterSpec;
