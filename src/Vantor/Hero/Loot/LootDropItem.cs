using Vantor.Hero.Items;

namespace Vantor.Hero.Loot;

/// <summary>A piece of equipment for the backpack.</summary>
public sealed record LootDropItem(Item Item) : LootDrop;
