namespace Vantor.Gameplay.Encounters;

/// <summary>The kinds of things that give or take something. Their names stand in a run's statistics.</summary>
public enum ResourceEncounterType
{
    Potion,
    Fountain,
    Chest,
    CoinPile,
    Buff,
}
