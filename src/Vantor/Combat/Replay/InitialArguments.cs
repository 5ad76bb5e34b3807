using CorvaneCore.Random;

namespace Vantor.Combat.Replay;

/// <summary>How a fight began. With the inputs of its ticks, this is all it takes to fight it again.</summary>
public sealed record InitialArguments(
    int TicksPerSecond,
    CombatEntitySpec[] PlayerSpecs,
    CombatEntitySpec[] MonsterSpecs,
    bool OneShotSpellMode,
    ICorvaneRandomSpec RandomSpec)
{
    public override string ToString() =>
        $"TicksPerSecond: {TicksPerSecond}, PlayerSpecs: [{string.Join(", ", PlayerSpecs.AsEnumerable())}], " +
        $"MonsterSpecs: [{string.Join(", ", MonsterSpecs.AsEnumerable())}], OneShotSpellMode: {OneShotSpellMode}, RandomSpec: {RandomSpec}";
}
