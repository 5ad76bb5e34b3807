using Vantor.Gameplay.Encounters;

namespace Vantor.Gameplay.Dungeon;

/// <summary>What comes of one visit to a container, while its encounters are resolved one after the other.</summary>
/// <param name="entry">Where the hero stood when it began: ground that he can surely go back to.</param>
sealed class ContainerVisit(EncounterContainer container, TriggerOnEntry trigger, Action stopHero, Vector3 entry)
{
    public EncounterContainer Container => container;

    public TriggerOnEntry Trigger => trigger;

    public Vector3 Entry => entry;

    /// <summary>Whether the player's consent is given, or not needed.</summary>
    public bool IsActivated { get; set; } = trigger != TriggerOnEntry.Disabled;

    /// <summary>The encounters that leave the container.</summary>
    public List<IEncounter> Finished { get; } = [];

    public List<EncounterStatusMessage> Messages { get; } = [];

    /// <summary>Goes on to the next encounter although one has stayed.</summary>
    public bool ForceContinue { get; set; }

    /// <summary>Puts the hero out of range afterwards, even if nothing is left.</summary>
    public bool ForceTeleportEscape { get; set; }

    /// <summary>Ends the visit at once: nothing is shown, removed or pushed.</summary>
    public bool IsCutShort { get; set; }

    public void StopHero() => stopHero();

    public void Tell(EncounterStatusMessage? message)
    {
        if (message != null)
            Messages.Add(message);
    }
}
