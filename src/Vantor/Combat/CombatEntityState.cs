using CorvaneCore.FixedPoint;

namespace Vantor.Combat;

/// <summary>How a fighter stands at the end of a tick.</summary>
public readonly record struct CombatEntityState(int Health, int Mana, Fp32Vector2 Position);
