namespace Vantor.Gameplay.Encounters;

/// <summary>The way out of town: whoever walks here is shown the quest log.</summary>
public sealed class QuestEntryEncounter : Component, IEncounter
{
    public string? MapIcon { get; set; } = "icons/quest";
}
