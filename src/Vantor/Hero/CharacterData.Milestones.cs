/*
 * Remembers what the player has already seen or done, so that lessons, reports and badges don't
 * repeat. Tutorial and funnel steps are bits in a number, each set with a completed flag that ends
 * further marking. Stories, quests and waypoints are looked up by name, and the unseen items and
 * pets leave their lists once marked as seen.
 */
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;

namespace Vantor.Hero;

// What the player has seen and passed: lessons, first steps, stories, waypoints, and new things in the bag.
partial class CharacterData
{
    public List<Item> UnseenLootItems { get; } = [];
    public List<Pet> UnseenPets { get; } = [];
    public int InventoryNewItemNotificationCounter { get; set; }
    public int LastHeroPopupPanelIndex { get; set; }

    public void MarkItemSeen(Item item) => UnseenLootItems.Remove(item);

    public void MarkPetSeen(Pet pet) => UnseenPets.Remove(pet);

    /// <summary>
    /// Once the tutorial is completed each step counts as done, whatever its bit says.
    /// </summary>
    public bool IsTutorialStepCompleted(TutorialInstructionStep step) => TutorialCompleted || HasBit(TutorialStepsDone, (int)step);

    public void MarkTutorialStepSeen(TutorialInstructionStep step)
    {
        if (TutorialCompleted)
            return;
        // Step 3 sets the bit worth 8. Step values must stay within 0 to 31, as the shift wraps
        // and 32 would land on bit 0.
        TutorialStepsDone |= 1 << (int)step;
        // Runs after the bit is set, so that the step just marked can be the one that completes
        // the tutorial.
        TutorialCompleted = Enum.GetValues<TutorialInstructionStep>().All(IsTutorialStepCompleted);
    }

    /// <summary>Reports each step once. The last one closes the funnel, whichever were skipped.</summary>
    public void MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep step, string? additionalData = null)
    {
        if (NewPlayerFunnelCompleted)
            return;
        if (!HasBit(NewPlayerFunnelStepsDone, (int)step))
        {
            Analytics.TrackNewPlayerFunnelStep(step, additionalData);
            NewPlayerFunnelStepsDone |= 1 << (int)step;
        }
        // Stands outside the bit check, so the funnel also closes when this step was reported
        // before.
        if (step == NewPlayerFunnelStep.QuestCompleted)
        {
            NewPlayerFunnelCompleted = true;
            Analytics.TrackNewPlayerFunnelComplete();
        }
    }

    public void MarkXpTooltipSeen() => ReportFirstOpening(ref _xpTooltipSeen, "XpBarTooltip");

    public void MarkXpPetTooltipSeen() => ReportFirstOpening(ref _xpPetTooltipSeen, "XpBarPetTooltip");

    public void SelectAvatar(int avatarIndex) => (IsAvatarSelected, Avatar) = (true, avatarIndex);

    public void MarkFirstLaunchComplete() => FirstLaunchCompleted = true;

    public void MarkStoryCompleted(string name) => AddOnce(CompletedStoryEncounters, name);

    public bool HasCompletedStory(string name) => CompletedStoryEncounters.Contains(name);

    public bool HasCompletedQuest(QuestRecord record) => HasCompletedQuest(record.Name);

    public bool HasCompletedQuest(string id) => CompletedQuests.Contains(id);

    public void UnlockTeleportWaypoint(string id) => AddOnce(UnlockedPersistedTeleportWaypoints, id);

    public bool IsTeleportWaypointUnlocked(string id) => UnlockedPersistedTeleportWaypoints.Contains(id);

    /// <summary>
    /// Takes the flag by reference, so that setting it here changes the caller's field and later
    /// openings aren't reported.
    /// </summary>
    void ReportFirstOpening(ref bool wasSeen, string tooltip)
    {
        if (wasSeen)
            return;
        wasSeen = true;
        Analytics.TrackUiInteraction(tooltip, "Opened");
    }
}
