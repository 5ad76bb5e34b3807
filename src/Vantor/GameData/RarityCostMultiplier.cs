namespace Vantor.GameData;

/// <summary>The factor that the equipment shop puts on the price of items of one rarity.</summary>
public readonly record struct RarityCostMultiplier(Rarity Rarity, float CostMultiplier);
