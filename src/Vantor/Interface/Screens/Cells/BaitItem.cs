/*
 * Shows one bait in a cell for the shop, for fishing or for the inventory. Each of these goes
 * through Configure, which sets the bait, its picture and its bonus, and then changes what its
 * place needs. The tooltip and the tap read the bait from the cell.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Cells;

/// <summary>The cell of one kind of bait, with its bonus and a count.</summary>
public sealed class BaitItem(float size = 116) : GoodsCell(size)
{
    /// <summary>
    /// Null until one of the Configure methods has run.
    /// </summary>
    public BaitRecord Bait { get; private set; } = null!;

    public void Configure(BaitRecord bait)
    {
        (Bait, Name) = (bait, $"{bait.Id} bait");
        Show(bait.Sprite, bait.Rarity);
        (Level.Text, Level.Colour) = ($"{bait.SkillBonus:+#;-#;''}", Theme.Good);
    }

    public void ConfigureForShop(BaitShopRecord offer, int coins)
    {
        Configure(offer.BaitRecord!);
        Amount.Text = $"{offer.BundleSize}x";
        // Configure has just written the bonus here. In the shop it stands beside the name
        // instead, so it is cleared afterwards.
        Level.Text = "";
        string bonus = Bait.SkillBonus == 0 ? "" : RichText.Coloured($" {Bait.SkillBonus:+#;-#} Fishing", Theme.Good);
        ShowOffer($"{Bait.Id} Bait{bonus}", offer.Cost, coins);
    }

    public void ConfigureForFishing(BaitRecord bait, int count)
    {
        Configure(bait);
        Amount.Text = $"{count}";
    }

    /// <summary>There a tooltip tells what the bait does.</summary>
    public void ConfigureForInventory(BaitRecord bait, int count)
    {
        ConfigureForFishing(bait, count);
        // A cell that is configured again keeps its one tooltip, which calls Explain and so tells
        // of the current bait.
        if (Get<TextTooltip>() is null)
            Add<TextTooltip>(tooltip => tooltip.Words = Explain);
    }

    public void SetSelected(bool selected) => IsSelected = selected;

    public async Task<BaitRecord> OnTapInFishingAsync(CancellationToken token)
    {
        await NextPress(token);
        return Bait;
    }

    string Explain() =>
        Bait.Rarity is Rarity.Common ? $"{Bait.Rarity} bait" : $"{Bait.Rarity} bait\n+{Bait.SkillBonus} {RichText.Sprite("Fishing")} Skill Check";
}
