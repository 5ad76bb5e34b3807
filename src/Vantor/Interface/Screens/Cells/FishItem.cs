/*
 * Draws one kind of fish with its count in a goods cell; the shop variant runs the plain setup
 * first, then hangs the name and price below.
 */
using Vantor.GameData;

namespace Vantor.Interface.Screens.Cells;

/// <summary>The cell of one kind of fish, with a count.</summary>
public sealed class FishItem(float size = 116) : GoodsCell(size)
{
    public FishRecord Fish { get; private set; } = null!;

    public void Configure(FishRecord fish, int amount)
    {
        (Fish, Name, IsSelected) = (fish, fish.Id, false);
        Show(fish.Sprite, fish.Rarity);
        SetAmount(amount);
    }

    public void ConfigureForInventory(FishRecord fish, int amount) => Configure(fish, amount);

    public void ConfigureForShop(FishRecord fish, int amount, int coins)
    {
        Configure(fish, amount);
        // The price is for the whole lot: 3 fish at a BuyCost of 20 ask 60.
        ShowOffer($"{amount}x {fish.Id}", amount * fish.BuyCost, coins);
    }

    public void SetSelected(bool isSelected) => IsSelected = isSelected;

    public void SetAmount(int amount) => Amount.Text = $"{amount}";
}
