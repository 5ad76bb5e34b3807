/*
 * Passes on the templates of the tabs; HeroPopup and MasteryPopup hide the classes of the same
 * name, hence their namespace paths.
 */
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Screens.Quests;

namespace Vantor.Gameplay;

/// <summary>The tabs of the town bar.</summary>
partial class Prefabs
{
    public Template<HeroPopup> HeroPopup => Interface.Screens.Heroes.HeroPopup.Template;
    public Template<MasteryPopup> MasteryPopup => Interface.Screens.Heroes.MasteryPopup.Template;
    public Template<QuestLog> QuestLogPopup => QuestLog.Template;
}
