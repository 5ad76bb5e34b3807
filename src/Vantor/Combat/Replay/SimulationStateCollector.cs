namespace Vantor.Combat.Replay;

/// <summary>The replay log of one fight, as it is being written.</summary>
public sealed class SimulationStateCollector(InitialArguments initialArguments)
{
    readonly List<Tick> _ticks = [];

    public InitialArguments InitialArguments => initialArguments;

    public IReadOnlyList<Tick> Ticks => _ticks;

    public void AddTick(int tick, TickArguments arguments, SimulationState endState) => _ticks.Add(new(tick, arguments, endState));
}
