namespace Vantor.Combat.Replay;

/// <summary>The living fighters at the end of a tick, each side in its order.</summary>
public sealed record SimulationState(CombatEntityState[] Players, CombatEntityState[] Monsters)
{
    public override string ToString() => $"Players: [{string.Join(", ", Players)}], Monsters: [{string.Join(", ", Monsters)}]";
}
