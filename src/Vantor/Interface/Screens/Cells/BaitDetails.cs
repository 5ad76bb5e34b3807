/*
 * Shows a shop offer as a large bait cell with a title and two lines of text, which Configure
 * fills anew for each offer.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Cells;

/// <summary>All about a bundle of baits in the shop.</summary>
public sealed class BaitDetails : Showcase
{
    readonly BaitItem _cell;
    readonly Label _description, _bonus;

    public BaitDetails() : this(new BaitItem(CellSize)) { }

    /// <summary>
    /// The cell comes in as a parameter so that the base and the field share one instance. The
    /// description is added before the bonus.
    /// </summary>
    BaitDetails(BaitItem cell) : base(cell) =>
        (_cell, _description, _bonus) = (cell, AddLine(Style.Speech), AddLine(Style.Strong.At(26).In(Theme.Good)));

    public void Configure(BaitShopRecord offer)
    {
        BaitRecord bait = offer.BaitRecord!;
        // Decides the wording: a bundle of 3 ends in "Baits", a bundle of 1 in "Bait".
        bool isSingle = offer.BundleSize == 1;
        _cell.Configure(bait);
        ShowTitle($"{offer.BundleSize}x {offer.Id} Bait{(isSingle ? "" : "s")}", bait.Rarity);
        _description.Text = isSingle ? "A single bait" : $"A bundle of {offer.BundleSize} baits";
        _bonus.ShowText(bait.SkillBonus > 0 ? $"+{bait.SkillBonus} Fishing Skill" : null);
    }
}
