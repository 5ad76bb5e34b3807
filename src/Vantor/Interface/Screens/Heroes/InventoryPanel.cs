using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>The page with the hero's tokens, fish and baits. Fish can be sold here.</summary>
public sealed partial class InventoryPanel : HeroPanel
{
    readonly List<FishItem> _fishItems = [];

    CharacterData _hero = null!;
    Dictionary<FishRecord, int> _fishes = [];
    IReadOnlyList<Pet> _pets = [];
    Action _onSold = null!;
    FishRecord? _selectedFish;

    /// <param name="onSold">Hears that fish are gone, which a pet may have hoped for.</param>
    public void Configure(
        CharacterData characterData, Dictionary<FishRecord, int> fishes, IReadOnlyList<Pet> pets, IReadOnlyDictionary<BaitRecord, int> baits,
        Action onSold)
    {
        (_hero, _fishes, _pets, _onSold) = (characterData, fishes, pets, onSold);
        Array.ForEach(_tokens, token => token.Pill.Show(characterData));
        foreach ((FishRecord fish, int count) in fishes)
        {
            FishItem cell = _fishShelf.Cells.Put(new FishItem(CellSize) { Clicked = _ => Select(fish == _selectedFish ? null : fish) }.Gliding());
            cell.ConfigureForInventory(fish, count);
            _fishItems.Add(cell);
        }
        foreach ((BaitRecord bait, int count) in baits.Where(stock => stock.Value > 0).OrderBy(stock => stock.Key.Rarity))
            _baitRow.Put(new BaitItem(CellSize)).ConfigureForInventory(bait, count);
        _noBaits.IsActive = _baitRow.Children.Count == 0;

        ResourceFlyer coinOneFlyer = PayCoinsFrom(_fishItemInfoPanel.SellOneButton), coinAllFlyer = PayCoinsFrom(_fishItemInfoPanel.SellAllButton);
        _fishItemInfoPanel.SellOneButton.Clicked = _ => Sell(_selectedFish!, 1, "One", coinOneFlyer);
        _fishItemInfoPanel.SellAllButton.Clicked = _ => Sell(_selectedFish!, _fishes[_selectedFish!], "All", coinAllFlyer);
    }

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

    /// <param name="share">"One" or "All", as the reports name it.</param>
    void Sell(FishRecord fish, int amount, string share, ResourceFlyer flyer)
    {
        int proceeds = amount * fish.SellCost;
        _hero.AddCoins(proceeds, $"SellFish{share}");
        _fishes[fish] -= amount;
        PlayerState.SaveState();
        _hero.Analytics.TrackFishAmountChanged(-amount, fish.Id, fish.Rarity, $"Sell{share}", _fishes[fish], _fishes);

        ResourceFlyerCanvas.Fly(flyer, proceeds);
        _fishItems.Single(cell => cell.Fish == fish).Shine();
        Select(_fishes[fish] > 0 ? fish : null);
        _onSold();
    }
}
