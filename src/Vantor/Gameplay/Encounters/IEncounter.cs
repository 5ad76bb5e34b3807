namespace Vantor.Gameplay.Encounters;

/// <summary>Something that the hero can meet. It stands below an <see cref="EncounterContainer"/>; the run resolves it by its kind.</summary>
public interface IEncounter;
