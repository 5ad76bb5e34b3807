/*
 * Keeps the level's speakers and their bubbles in step with the hero's progress.
 * UpdateEncounterContainers applies the encounter requirements and then goes through the
 * containers; UpdateBubble settles on the first story or quest encounter in each. Both kinds take
 * their style from GetInteractionStyle, so it depends on the quest's current state. Nothing here
 * watches for changes: whoever alters quests or trophies must call in again, as TalkAsync does
 * after a talk.
 */
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;

namespace Vantor.Gameplay.Dungeon;

/// <summary>Who is shown, and what the bubbles and the action button promise.</summary>
partial class DungeonMain
{
    /// <param name="allowDisabling">True while the scene is set up; later only those vanish that allow it.</param>
    void UpdateEncounterContainers(bool allowDisabling)
    {
        EncounterRequirement.Apply(_encounterRequirements, _characterData, allowDisabling);
        _encounterContainers.ForEach(UpdateBubble);
    }

    void UpdateAfterTrophyGain()
    {
        _townHud?.UpdateCounters();
        UpdateEncounterContainers(allowDisabling: false);
    }

    /// <summary>The first speaker of a container has the bubble. A check in front of him that the hero fails hides it.</summary>
    void UpdateBubble(EncounterContainer container)
    {
        // Grows in container order, so a check counts only if it comes before the speaker: a
        // failed check then a story hides the bubble, while a story then a failed check returns
        // before the check is read.
        bool isBarred = false;
        foreach (IEncounter encounter in container.Encounters)
        {
            switch (encounter)
            {
                case PassageCheck check:
                    isBarred |= !check.IsPassedBy(_characterData);
                    break;
                case StoryEncounter story:
                    story.Bubble?.SetBubbleStyle(GetInteractionStyle(story), showHighlighted: false);
                    story.Bubble?.Object.IsActive &= !isBarred;
                    return;
                case QuestEncounter giver:
                    UpdateQuestBubble(giver, isBarred);
                    return;
            }
        }
    }

    void UpdateQuestBubble(QuestEncounter giver, bool isBarred)
    {
        // News means a quest not yet begun, or one whose task is done and waits to be claimed. A
        // quest still under way has none, nor has a completed one.
        bool hasNews = !_characterData.HasCompletedQuest(giver.QuestId) && giver.ProgressOf(_characterData) is null or { taskCompleted: true };
        if (!hasNews)
            giver.SetCharacterIdle();
        if (giver.Bubble is not { } bubble)
            return;
        bubble.SetBubbleStyle(GetInteractionStyle(giver), hasNews);
        // Without news a bubble keeps its state: one that is on stays on, one that is off isn't
        // switched on. Once a failed check has hidden it, it takes news to bring it back.
        bubble.Object.IsActive = !isBarred && (hasNews || bubble.Object.IsActive);
    }

    UITweakable.InteractionStyle GetInteractionStyle(IEncounter encounter)
    {
        var styles = UITweakable.Instance.InteractionStyles;
        return encounter switch
        {
            StoryEncounter story => StandsAtOpenExit(story) ? styles.PortalAction : styles.Story,
            QuestEncounter giver => giver.ProgressOf(_characterData) switch
            {
                null => styles.QuestAvailable,
                { taskCompleted: true } => styles.QuestClaimable,
                _ => styles.QuestInProgress,
            },
            DungeonExitEncounter => styles.PortalAction,
            _ => styles.ItemAction,
        };
    }

    /// <summary>
    /// The story must sit beneath a container, or the last step fails; it is reached only in a
    /// quest level whose task is completed.
    /// </summary>
    bool StandsAtOpenExit(StoryEncounter story) =>
        SceneIsQuestLocation && Stats.TaskCompleted && story.Object.FindAbove<EncounterContainer>()!.Holds<DungeonExitEncounter>();
}
