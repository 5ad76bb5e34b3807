/*
 * Gives short names to the templates of popups and banners, each read anew from its own class.
 */
using Vantor.Interface.Popups;

namespace Vantor.GameData.Tuning;

/// <summary>The popups that end a run or a quest.</summary>
partial class Prefabs
{
    /// <summary>
    /// The longer path is needed because the property hides the class of the same name.
    /// </summary>
    public Template<DungeonSummaryPopup> DungeonSummaryPopup => Interface.Popups.DungeonSummaryPopup.Template;
    public Template<QuestEndWinPopup> QuestCompletePopup => QuestEndWinPopup.Template;
    public Template<QuestEndLosePopup> QuestEndLosePopup => Interface.Popups.QuestEndLosePopup.Template;
    public Template<LevelUpPopup> LevelUpPopup => Interface.Popups.LevelUpPopup.Template;
    /// <summary>
    /// Both banners return the same template.
    /// </summary>
    public Template<LevelBanner> LevelStartBanner => LevelBanner.Template;
    public Template<LevelBanner> LevelTaskCompleteBanner => LevelBanner.Template;
}
