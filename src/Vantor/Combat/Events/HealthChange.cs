namespace Vantor.Combat.Events;

/// <summary>A fighter was hurt or healed.</summary>
/// <param name="Raw">The nominal change, negative for damage.</param>
/// <param name="Actual">What was left of it after health stopped at 0.</param>
/// <param name="IsFinalFromOvertime">It came with the last tick of a poison or a burn.</param>
public readonly record struct HealthChange(int Raw, int Actual, HealthChangeSource Source, bool IsDead, bool IsFinalFromOvertime);
