namespace Vantor.Gameplay.Encounters.Specs;

/// <summary>A key or a quest item that lies in the level.</summary>
public readonly record struct ItemEncounterSpec(string Id) : IEncounterSpec
{
    public override string ToString() => $"Item '{Id}'";
}
