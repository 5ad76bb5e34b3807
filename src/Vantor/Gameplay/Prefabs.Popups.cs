/*
 * Passes on templates held by the popup classes. Both banners are the one class LevelBanner, so a
 * change to it touches the start and the completed task.
 */
using Vantor.Interface.Popups;

namespace Vantor.Gameplay;

/// <summary>The popups and banners that tell of a run, a quest or a new level.</summary>
partial class Prefabs
{
    public Template<DungeonSummaryPopup> DungeonSummaryPopup => Interface.Popups.DungeonSummaryPopup.Template;
    /// <summary>
    /// Named unlike its class, so it needs no namespace path, as the properties that hide their
    /// class do.
    /// </summary>
    public Template<QuestEndWinPopup> QuestCompletePopup => QuestEndWinPopup.Template;
    public Template<QuestEndLosePopup> QuestEndLosePopup => Interface.Popups.QuestEndLosePopup.Template;
    public Template<LevelUpPopup> LevelUpPopup => Interface.Popups.LevelUpPopup.Template;
    public Template<PetLevelUpPopup> PetLevelUpPopup => Interface.Popups.PetLevelUpPopup.Template;
    public Template<LevelBanner> LevelStartBanner => LevelBanner.StartTemplate;
    public Template<LevelBanner> LevelTaskCompleteBanner => LevelBanner.TaskCompleteTemplate;
}
