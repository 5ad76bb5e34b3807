namespace Vantor.Hero.Loot;

/// <summary>A potion that restores mana at once.</summary>
public sealed record LootDropMana(int Mana) : LootDrop;
