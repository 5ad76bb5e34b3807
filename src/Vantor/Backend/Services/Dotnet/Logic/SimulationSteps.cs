using Vantor.Combat.Replay;

namespace Vantor.Backend.Services.Dotnet.Logic;

/// <summary>A whole fight, as the server needs it to fight it again.</summary>
public sealed record SimulationSteps(InitialArguments InitialArguments, IReadOnlyList<Tick> Ticks);
