using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Bot.Runs;

/// <summary>On the summary of a run: wears what is better, scraps some of the rest, and takes the remainder home.</summary>
sealed class LootSorter(Player player)
{
    const string WayOut = "Back to town";

    public void Sort(DungeonSummaryPopup summary)
    {
        player.Hands.WaitUntil(() => summary.Control(WayOut) != null, "the summary's button");

        // A newcomer leaves his finds for the tutorial's lesson in the town.
        if (player.Hero.IsTutorialStepCompleted(TutorialInstructionStep.Inventory))
        {
            foreach (InventoryItemImage cell in summary.Parts<LootShelf>().SelectMany(shelf => shelf.Cells).OfType<InventoryItemImage>().ToList())
                Judge(summary, cell, cell.Item!);
        }

        player.Hands.Click(summary, WayOut);
    }

    void Judge(DungeonSummaryPopup summary, InventoryItemImage cell, Item find)
    {
        if (player.Hero.IsItemEquipped(find))
            return;   // a stray click has put it on, and what is worn has no buttons
        bool wears = player.Temper.WouldWear(find);
        if (!wears && (!player.Hero.CanEquip(find) || player.Dice.Next(2) == 0))
            return;

        player.Tell($"Of his loot he {(wears ? "wears" : "scraps")} the {find.GetName()}.");
        if (!cell.IsSelected)
            player.Hands.Click(cell);
        player.Hands.Click(summary, wears ? "Equip" : "Scrap");
    }
}
