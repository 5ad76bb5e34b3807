using Vantor.Gameplay.Fights;

namespace Vantor.Gameplay.Encounters;

/// <summary>How each kind of encounter starts, and what it asks of the hero and the HUD.</summary>
public static class EncounterExtensions
{
    /// <summary>Whether its container starts as soon as the hero is in range. An exit does so, too, while it is open.</summary>
    public static bool StartsOnEntry(this IEncounter encounter) =>
        encounter is EnemyEncounter or GateEncounter or ShopCounter or QuestEntryEncounter or AltarEncounter or FishingEncounter;

    /// <summary>Whether it waits for the action button, unless something else has started its container.</summary>
    public static bool DoesRequireManualActivation(this IEncounter encounter) =>
        encounter is StoryEncounter or ResourceEncounter { HasStory: true } or DungeonExitEncounter or PassageCheck
            or QuestEncounter or QuestEntryEncounter or BasicInteractionEncounter;

    public static bool ShouldStopMovement(this IEncounter encounter) =>
        encounter is EnemyEncounter or ShopCounter or AltarEncounter or FishingEncounter or PetEncounter or StoryEncounter
            or ResourceEncounter { HasStory: true } or DungeonExitEncounter or QuestEncounter or QuestEntryEncounter;

    public static bool ShouldHideSettingsButton(this IEncounter encounter) =>
        encounter is ShopCounter or StoryEncounter or ResourceEncounter or DungeonExitEncounter or QuestEncounter or FishingEncounter;
}
