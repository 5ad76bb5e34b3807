namespace Vantor.Combat.Replay;

/// <summary>One tick in which something happened. They are numbered from 1, without gaps.</summary>
public sealed record Tick(int Number, TickArguments Arguments, SimulationState EndState);
