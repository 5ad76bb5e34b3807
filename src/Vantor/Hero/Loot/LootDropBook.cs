using Vantor.GameData;

namespace Vantor.Hero.Loot;

/// <summary>A mastery book for the backpack.</summary>
public sealed record LootDropBook(BookRecord Book) : LootDrop;
