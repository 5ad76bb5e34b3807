/*
 * Passes on the templates that the dialog classes hold themselves, looked up anew on each read.
 */
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Dungeon.Fishing;

namespace Vantor.Gameplay;

/// <summary>The dialogs of encounters.</summary>
partial class Prefabs
{
    /// <summary>
    /// The bare name StoryPopup means this property here, so the class is reached through its
    /// namespace. DungeonExitPopup is named unlike its class and needs no such path.
    /// </summary>
    public Template<StoryPopup> StoryPopup => Interface.Dungeon.Dialogs.StoryPopup.Template;
    public Template<SkillCheckPopup> SkillCheckPopup => Interface.Dungeon.Dialogs.SkillCheckPopup.Template;
    public Template<AltarPopup> AltarPopup => Interface.Dungeon.Dialogs.AltarPopup.Template;
    public Template<PetFoundPopup> PetFoundPopup => Interface.Dungeon.Dialogs.PetFoundPopup.Template;
    public Template<DungeonExitPortalPopup> DungeonExitPopup => DungeonExitPortalPopup.Template;
    public Template<FishingPopup> FishingPopup => Interface.Dungeon.Fishing.FishingPopup.Template;
}
