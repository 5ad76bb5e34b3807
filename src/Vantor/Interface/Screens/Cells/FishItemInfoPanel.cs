/*
 * Builds a showcase for one fish with two modes, selling and buying, which share the private
 * Configure and differ in the sale column and the title. One of the two public configure methods
 * must run before UpdateSellingAmount, because the proceeds are worked out from the fish held in
 * the cell. UpdateSellingAmount then refreshes the count and the price of the lot, and leaves the
 * fish and its eater as they were.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Cells;

/// <summary>All about a fish: what it gives, who eats it and, for the hero's own, the buttons that sell it. Its screen does the selling.</summary>
public sealed class FishItemInfoPanel : Showcase
{
    readonly FishItem _cell;
    readonly Label _experience;
    readonly Label _noEater;
    readonly Tag _request = new("Wanted", Theme.Gold);
    readonly Column _sale;
    string _eaterHint = "";

    public FishItemInfoPanel() : this(new FishItem(CellSize)) { }

    FishItemInfoPanel(FishItem cell) : base(cell)
    {
        _cell = cell;
        _experience = AddLine(Style.Strong.At(26));
        _noEater = AddLine(Style.Body.In(Theme.Muted));
        _noEater.Text = "This fish is not required by any pet";
        Lines.Children.Add(PetLine);
        PetLine.End.Children.Add(_request);
        // The lambda reads the field when it is called, so a hint set by a later Configure is
        // picked up without adding another tooltip.
        PetLine.Add<TextTooltip>(tooltip => tooltip.Words = () => _eaterHint);
        _sale = Lines.Put(new Column { Spacing = 12, Margin = new(0, Theme.Near, 0, 0), Children = { SellOneButton, SellAllButton } });
    }

    public PushButton SellOneButton { get; } = new("Sell one", Tone.Gold) { Repeats = Repeats.Counted };
    public PushButton SellAllButton { get; } = new("Sell all");

    /// <summary>Names the species that eats the fish; its tooltip says more.</summary>
    public ListRow PetLine { get; } = new() { Name = "Eater", Label = { Style = Style.Body.At(24) } };

    public void ConfigureForSale(FishRecord fish, int amount, PetVisualRecord? petVisualRecord, bool isRequired)
    {
        Configure(fish, amount, petVisualRecord, isRequired);
        _sale.IsActive = true;
        SellOneButton.Price = Proceeds(1);
        UpdateSellingAmount(amount);
    }

    /// <summary>The shop has the button that buys.</summary>
    public void ConfigureForBuy(FishRecord fish, int amount, PetVisualRecord? petVisualRecord, bool isRequired)
    {
        Configure(fish, amount, petVisualRecord, isRequired);
        _sale.IsActive = false;
        // Replaces the bare name that Configure has just set, so it has to come after that call.
        ShowTitle($"{amount}x {fish.Id}", fish.Rarity);
    }

    /// <summary>
    /// With 5 fish at a SellCost of 8, "Sell all" shows 40. With 1 left it is hidden, since "Sell
    /// one" does the same.
    /// </summary>
    public void UpdateSellingAmount(int amount)
    {
        _cell.SetAmount(amount);
        (SellAllButton.Price, SellAllButton.IsActive) = (Proceeds(amount), amount > 1);
    }

    void Configure(FishRecord fish, int amount, PetVisualRecord? eater, bool isRequired)
    {
        _cell.Configure(fish, amount);
        ShowTitle(fish.Id, fish.Rarity);
        _experience.Text = $"Gives +{fish.Xp}{RichText.Sprite("XP_Pet")}";
        (PetLine.IsActive, _noEater.IsActive, _request.IsActive) = (eater is not null, eater is null, isRequired);
        // Without an eater the pet line is hidden, so its old icon, text and hint may stay as they
        // are.
        if (eater is null)
            return;

        PetLine.Icon.Show(eater.Sprite);
        PetLine.Text = $"{eater.Name} eats this fish.";
        _eaterHint = string.Format(TextEntryRecord.GetTextForId(isRequired ? "TooltipPetRequest" : "TooltipPetFood"), eater.Name);
    }

    /// <summary>
    /// A sale takes no coins from the hero, so the purse is the largest int, which no price can
    /// exceed.
    /// </summary>
    string Proceeds(int amount) => Numbers.Price(amount * _cell.Fish.SellCost, purse: int.MaxValue);
}
