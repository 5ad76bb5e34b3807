namespace Vantor.Gameplay.Encounters.Specs;

/// <summary>A story that is told when the hero comes by.</summary>
public readonly record struct StoryEncounterSpec(string Name) : IEncounterSpec
{
    public override string ToString() => $"Story '{Name}'";
}
