namespace Vantor.GameData;

/// <summary>The relative weight of one rarity in a roll.</summary>
public readonly record struct RarityOdds(Rarity Rarity, int Odds);
