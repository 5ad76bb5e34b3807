/*
 * Passes on templates held by the interface classes. Both HUDs are the one class DungeonUI, so a
 * change to it reaches dungeon and city alike.
 */
using Vantor.Interface.Dungeon.Fight;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Screens.Quests;

namespace Vantor.Gameplay;

/// <summary>The two HUDs, and the popups of their buttons.</summary>
partial class Prefabs
{
    public Template<DungeonUI> HUDDungeon => DungeonUI.DungeonTemplate;
    public Template<DungeonUI> HUDCity => DungeonUI.CityTemplate;
    public Template<EnemyInfoPopup> EnemyInfoPopup => Interface.Dungeon.Fight.EnemyInfoPopup.Template;
    public Template<QuestGoalsPopup> QuestGoalPopup => QuestGoalsPopup.Template;
    /// <summary>
    /// The two names differ only in case: BackPackPopup is this property, BackpackPopup the class.
    /// </summary>
    public Template<BackpackPopup> BackPackPopup => BackpackPopup.Template;
}
