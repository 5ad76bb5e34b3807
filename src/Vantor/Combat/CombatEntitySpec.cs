namespace Vantor.Combat;

/// <summary>How a fighter enters a fight.</summary>
/// <param name="Position">The world's x and z.</param>
/// <param name="Taunting">Enemies prefer this fighter to nearer ones.</param>
public sealed record CombatEntitySpec(CombatSpec CombatSpec, int Health, int Mana, Vector2 Position, TargetType TargetType, bool Taunting);
