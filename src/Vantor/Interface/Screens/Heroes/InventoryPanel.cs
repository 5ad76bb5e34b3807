/*
 * Shows the stock of tokens, fish and baits, and sells the selected fish. Configure creates the
 * cells once, and Select then brings amounts, visibility and details up to date from the stock, so
 * every change ends with a call to it. A sale reports back through the callback, which renews the
 * tabs' badges.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>The page with the hero's tokens, fish and baits. Fish can be sold here.</summary>
public sealed partial class InventoryPanel : HeroPanel
{
    readonly List<FishItem> _fishItems = [];

    FishStock _fishes = null!;
    IReadOnlyList<Pet> _pets = [];
    Action _onSold = null!;
    FishRecord? _selectedFish;

    /// <param name="onSold">Hears that fish are gone, which a pet may have hoped for.</param>
    public void Configure(
        CharacterData characterData, FishStock fishes, IReadOnlyList<Pet> pets, IReadOnlyDictionary<BaitRecord, int> baits, Action onSold)
    {
        (_fishes, _pets, _onSold) = (fishes, pets, onSold);
        Array.ForEach(_tokens, token => token.Pill.Show(characterData));
        // Each entry of the stock gets a cell, even with a count of zero; Select hides those. A
        // kind that enters the stock later would have no cell.
        foreach ((FishRecord fish, int count) in fishes)
        {
            FishItem cell = _fishShelf.Cells.Put(new FishItem(CellSize) { Clicked = _ => Select(fish == _selectedFish ? null : fish) }.Gliding());
            cell.ConfigureForInventory(fish, count);
            _fishItems.Add(cell);
        }
        // Baits that have run out are left out, and the rest go by ascending rarity.
        foreach ((BaitRecord bait, int count) in baits.Where(stock => stock.Value > 0).OrderBy(stock => stock.Key.Rarity))
            _baitRow.Put(new BaitItem(CellSize)).ConfigureForInventory(bait, count);
        _noBaits.IsActive = _baitRow.Children.Count == 0;

        ResourceFlyer coinOneFlyer = PayCoinsFrom(_fishItemInfoPanel.SellOneButton), coinAllFlyer = PayCoinsFrom(_fishItemInfoPanel.SellAllButton);
        // The fish is read at the click, not now. It can't be null then, because the buttons are
        // on the details, which are hidden without a selection.
        _fishItemInfoPanel.SellOneButton.Clicked = _ => Sell(_selectedFish!, _fishes.SellOne, coinOneFlyer);
        _fishItemInfoPanel.SellAllButton.Clicked = _ => Sell(_selectedFish!, _fishes.SellAll, coinAllFlyer);
    }

    /// <summary>
    /// Drops the selection on each visit. The same call rereads all amounts, which catches fish
    /// that were used up on another page.
    /// </summary>
    public override void Activate(CancellationToken shown) => Select(null);

    void Select(FishRecord? fish)
    {
        _selectedFish = fish;
        foreach (FishItem cell in _fishItems)
        {
            cell.SetAmount(_fishes[cell.Fish]);
            cell.SetSelected(cell.Fish == fish);
            cell.IsActive = _fishes[cell.Fish] > 0;
        }
        _fishShelf.Refresh();
        (_noChoice.IsActive, _fishItemInfoPanel.IsActive) = (fish is null, fish is not null);
        if (fish is null)
            return;

        (PetVisualRecord? eater, bool isRequired) = PetFoodRequirementsProvider.FindEater(fish, _pets);
        _fishItemInfoPanel.ConfigureForSale(fish, _fishes[fish], eater, isRequired);
    }

    /// <summary>
    /// The sale must come before Select, which reads what is left. Selling one of three leaves two
    /// and keeps the fish selected; selling all leaves none, so the selection is cleared, the cell
    /// hidden and the hint shown again.
    /// </summary>
    void Sell(FishRecord fish, Func<FishRecord, int> sale, ResourceFlyer flyer)
    {
        int proceeds = sale(fish);

        ResourceFlyerCanvas.Fly(flyer, proceeds);
        _fishItems.Single(cell => cell.Fish == fish).Shine();
        Select(_fishes[fish] > 0 ? fish : null);
        _onSold();
    }
}
