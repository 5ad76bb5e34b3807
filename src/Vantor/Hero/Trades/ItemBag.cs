/*
 * Wraps the hero's list of items, so that other code can read it but must come here to buy, scrap
 * or collect. Buying and scrapping check first, then change the bag and the hero within one
 * PlayerState.SaveAsOne, while collecting leaves the save to its caller.
 */
using System.Collections.ObjectModel;
using CorvaneCore.Logging;
using Vantor.Hero.Items;
using Vantor.Hero.Quests;

namespace Vantor.Hero.Trades;

/// <summary>All items of the hero in the order they were gained, also those that are worn.</summary>
public sealed class ItemBag : ReadOnlyCollection<Item>
{
    static readonly ILogger Logger = LogManager.GetLogger<ItemBag>();

    readonly CharacterData _hero;

    /// <summary>
    /// The base class wraps the list without copying it, so a change made to that list elsewhere
    /// shows here too.
    /// </summary>
    public ItemBag(CharacterData hero, List<Item> items) : base(items) => _hero = hero;

    public void Buy(Offer<Item> offer) => PlayerState.SaveAsOne(() =>
    {
        Trade.Require(!_hero.IsItemPurchased(offer.Slot), $"The item in slot {offer.Slot} is sold.");
        Trade.Pay(_hero, offer.Price, "ItemPurchased");
        _hero.MarkItemPurchased(offer.Slot);
        Items.Add(offer.Goods);
        _hero.TrackProgress(ProgressEvent.Buy, success: true);
        _hero.Analytics.TrackItemPurchase(offer.Goods);
    });

    public void Scrap(Item item) => PlayerState.SaveAsOne(() =>
    {
        // Worn items stay in the bag, so being in it isn't enough: scrapping one would leave the
        // hero wearing an item that the bag no longer holds.
        Trade.Require(Contains(item) && !_hero.IsItemEquipped(item), $"{item} is worn, or isn't in the bag.");
        Items.Remove(item);
        _hero.AddCoins(item.Definition.ScrapReward, "ItemScrapped");
        Logger.LogTrace($"Coins now: {_hero.Coins}");
        _hero.MarkTutorialStepSeen(TutorialInstructionStep.Inventory);
    });

    /// <summary>The end of the run saves.</summary>
    internal void Collect(DungeonAttemptStats run)
    {
        foreach (Item item in run.LootItems)
            Items.Add(item);
    }
}
