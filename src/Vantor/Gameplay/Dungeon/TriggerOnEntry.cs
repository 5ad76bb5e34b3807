namespace Vantor.Gameplay.Dungeon;

/// <summary>Why a container is resolved.</summary>
enum TriggerOnEntry
{
    /// <summary>The hero has merely walked into its range; what needs his consent waits for the action button.</summary>
    Disabled,

    /// <summary>It holds something that starts by itself.</summary>
    BecauseEncounterType,

    /// <summary>The player clicked it in the town, or the quest log sent the hero there.</summary>
    BecausePlayerAction,
}
