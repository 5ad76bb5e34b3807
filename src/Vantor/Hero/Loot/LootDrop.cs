namespace Vantor.Hero.Loot;

/// <summary>Something that a defeated enemy or a chest leaves for the hero.</summary>
public abstract record LootDrop;
