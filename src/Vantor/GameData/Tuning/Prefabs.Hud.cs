/*
 * Names the dungeon and city HUDs, two templates of the same DungeonUI type.
 */
using Vantor.Interface.Dungeon.Hud;

namespace Vantor.GameData.Tuning;

/// <summary>The two HUDs.</summary>
partial class Prefabs
{
    public Template<DungeonUI> HUDDungeon => DungeonUI.DungeonTemplate;
    public Template<DungeonUI> HUDCity => DungeonUI.CityTemplate;
}
