using Vantor.Hero;

namespace Vantor.Gameplay.Encounters;

/// <summary>Shows its object, with all below it, only to a hero who has come far enough. An empty text is no condition.</summary>
public sealed class EncounterRequirement : Component
{
    public int TrophiesRequired { get; set; }

    public string HideAfterStoryCompleted { get; set; } = "";

    public string HideUntilQuestCompleted { get; set; } = "";

    public string HideAfterQuestCompleted { get; set; } = "";

    /// <summary>Of all objects with one such name, only the first that may be shown is.</summary>
    public string MutuallyExclusiveEncounterGroupName { get; set; } = "";

    /// <summary>Whether it may vanish before the player's eyes; the others only do so between two visits.</summary>
    public bool AllowHideDuringScene { get; set; }

    /// <summary>Shows and hides the objects of a scene. Hiding is allowed for all of them only while the scene is set up.</summary>
    public static void Apply(IReadOnlyList<EncounterRequirement> requirements, CharacterData hero, bool allowDisabling)
    {
        List<EncounterRequirement> shown = allowDisabling ? [] : [.. requirements.Where(requirement => requirement.Object.IsActive)];
        foreach (EncounterRequirement requirement in requirements)
        {
            shown.Remove(requirement);
            if (requirement.IsMetBy(hero) && !shown.Exists(requirement.Excludes))
                requirement.Object.IsActive = true;
            else if (allowDisabling || requirement.AllowHideDuringScene)
                requirement.Object.IsActive = false;
            if (requirement.Object.IsActive)
                shown.Add(requirement);
        }
    }

    bool IsMetBy(CharacterData hero) =>
        (hero.Trophies >= TrophiesRequired || AwaitsReportOf(hero))
        && (HideAfterStoryCompleted == "" || !hero.HasCompletedStory(HideAfterStoryCompleted))
        && (HideAfterQuestCompleted == "" || !hero.HasCompletedQuest(HideAfterQuestCompleted))
        && (HideUntilQuestCompleted == "" || hero.HasCompletedQuest(HideUntilQuestCompleted));

    /// <summary>Trophies can be lost again, but whoever has given a quest stays to pay for it.</summary>
    bool AwaitsReportOf(CharacterData hero) => Object.Find<QuestEncounter>(hiddenToo: true)?.ProgressOf(hero) != null;

    bool Excludes(EncounterRequirement other) =>
        MutuallyExclusiveEncounterGroupName != "" && MutuallyExclusiveEncounterGroupName == other.MutuallyExclusiveEncounterGroupName;
}
