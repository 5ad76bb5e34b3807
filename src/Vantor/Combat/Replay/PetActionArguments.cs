using Vantor.Combat.Pets;

namespace Vantor.Combat.Replay;

/// <summary>A use of the pet's skill, and whether it is the last one of the run.</summary>
public sealed record PetActionArguments(PetAction Action, bool IsLastUsage);
