namespace Vantor.Hero.Loot;

/// <summary>Faster attacks for the rest of the run, in percent.</summary>
public sealed record LootDropAttackSpeedBuff(int AttackSpeed) : LootDrop;
