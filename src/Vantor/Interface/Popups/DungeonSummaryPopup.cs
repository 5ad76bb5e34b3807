using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;

namespace Vantor.Interface.Popups;

// PENDING(popups)
public sealed class DungeonSummaryPopup : Component
{
    public static readonly Template<DungeonSummaryPopup> Template = new("DungeonSummaryPopup", _ => { });

    public Task OpenAsync(
        CharacterData character, List<Item> lootItems, List<BookRecord> lootBooks, List<Item> items, QuestRecord? completedQuest, bool success,
        CancellationToken ct) => StandIn.Close(this, ct);
}
