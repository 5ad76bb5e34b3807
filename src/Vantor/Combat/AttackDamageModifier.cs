namespace Vantor.Combat;

/// <summary>What a development switch makes of a weapon's damage.</summary>
public enum AttackDamageModifier { Zero, One, Normal, Max }
