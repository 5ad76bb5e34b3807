namespace Vantor.Hero.Loot;

/// <summary>Coins that the hero keeps if the run ends well.</summary>
public sealed record LootDropCoins(int Coins) : LootDrop;
