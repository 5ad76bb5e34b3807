namespace Vantor.Hero.Loot;

/// <summary>A potion that heals at once.</summary>
public sealed record LootDropHealth(int Health) : LootDrop;
