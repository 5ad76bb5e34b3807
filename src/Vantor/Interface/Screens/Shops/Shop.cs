/*
 * Sells equipment through the shared shop screen. OpenAsync keeps the bag and the rarity costs
 * before Serve, because GetOffers needs the costs to build the stock and Sell passes the offer to
 * the bag. Choosing an item compares it with what the hero wears in the same slot.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Trades;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Shops;

/// <summary>The smithy sells equipment, shows it above what the hero wears, and offers to put it on at once.</summary>
public sealed partial class Shop : ShopScreen<Item, InventoryItemImage>
{
    ItemBag _bag = null!;
    IReadOnlyList<RarityCostMultiplier> _rarityCosts = [];

    /// <param name="items">Gets what is bought.</param>
    public Task OpenAsync(CharacterData characterData, ItemBag items, IReadOnlyList<RarityCostMultiplier> rarityCosts, CancellationToken token)
    {
        (_bag, _rarityCosts) = (items, rarityCosts);
        return Serve(characterData, Restocking.OfEquipment(characterData), token);
    }

    protected override IEnumerable<Offer<Item>> GetOffers() => EquipmentStock.Build(Hero, _rarityCosts);

    protected override InventoryItemImage CreateCell(float size) => new(size);

    /// <summary>
    /// Runs again for the remaining cards after each purchase, so it must read the coins, level and
    /// equipping rules afresh from Hero.
    /// </summary>
    protected override void ShowOffer(InventoryItemImage cell, Offer<Item> offer) =>
        cell.ConfigureForShop(offer.Goods, offer.Price, Hero.Coins, !Hero.CanEquip(offer.Goods), Hero.XpLevel < offer.Goods.Definition.PowerLevel);

    protected override void ShowDetails(Item goods)
    {
        Item? worn = Hero.GetEquippedInSlotOf(goods);
        _selectedItemDetails.Configure(goods, worn, equipped: false);
        _equippedItemDetails.Configure(worn, goods, equipped: true);
        // With nothing worn in that slot, the second pane is hidden and the chosen item stands
        // alone.
        _equippedItemDetails.IsActive = worn is not null;
        _refusal.Show(Hero, goods);
    }

    protected override void Sell(Offer<Item> offer) => _bag.Buy(offer);

    /// <summary>
    /// Replaces the base screen's flight of the icon to the town's tab. It gets the visit's token,
    /// so closing the shop also cancels the overlay's display.
    /// </summary>
    protected override Task Celebrate(Item goods, InventoryItemImage cell, CancellationToken token) =>
        NewItemOverlay.Template.ShowAsync(overlay => overlay.DisplayAsync(Hero, goods, token));
}
