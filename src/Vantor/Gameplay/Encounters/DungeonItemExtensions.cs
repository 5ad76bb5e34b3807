using Vantor.GameData;

namespace Vantor.Gameplay.Encounters;

/// <summary>How a key or a quest's item lies in the level.</summary>
public static class DungeonItemExtensions
{
    public static Template<ItemEncounter> LoadPrefab(this DungeonItemRecord item) => ItemEncounter.TemplateFor(item.PrefabName);
}
