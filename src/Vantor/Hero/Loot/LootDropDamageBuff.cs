namespace Vantor.Hero.Loot;

/// <summary>More damage for the rest of the run.</summary>
public sealed record LootDropDamageBuff(int Damage) : LootDrop;
