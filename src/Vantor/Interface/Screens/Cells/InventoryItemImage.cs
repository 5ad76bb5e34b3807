using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Cells;

/// <summary>The cell of a piece of equipment: its picture and rarity, the level that it asks for, and its marks.</summary>
/// <param name="emptyIcon">For a slot of the hero: the faint sign of what belongs there, such as "ring".</param>
public sealed class InventoryItemImage(float size = 116, string? emptyIcon = null) : GoodsCell(size)
{
    bool _isEquipped, _cannotBeEquipped;

    public Item? Item { get; private set; }

    public bool IsNew
    {
        get => Badge.IsActive;
        set
        {
            Badge.Show(value ? "New" : null);
            ShowMark();
        }
    }

    public bool IsEquipped
    {
        get => _isEquipped;
        set
        {
            _isEquipped = value;
            ShowMark();
        }
    }

    public void Configure(Item? item, bool isNew = false, bool showNotEquippable = false, bool showLevelRequirementNotMet = false)
    {
        (Item, Name, _cannotBeEquipped) = (item, item?.GetName() ?? "Empty slot", showNotEquippable);
        Show(item is null ? emptyIcon : Sprites.Find(item.SpriteName), item?.Rarity);
        Level.ShowText(item?.Definition.PowerLevel.ToString());
        Level.Colour = showLevelRequirementNotMet ? UITweakable.Instance.PlayerCannotAffordColor : Theme.Parchment;
        IsNew = isNew;
    }

    public void ConfigureForShop(Item item, int cost, int playerCoins, bool showNotEquippable, bool showLevelRequirementNotMet)
    {
        Configure(item, isNew: false, showNotEquippable, showLevelRequirementNotMet);
        ShowOffer(item.GetName(), cost, playerCoins);
        NameLabel.Colour = Theme.Of(item.Rarity);
    }

    /// <summary>Loot of the present run shows only its kind and rarity, and a tooltip says why.</summary>
    public void ConfigureForUnidentifiedLoot(Item item)
    {
        Configure(item);
        (Name, Level.Text) = ("Loot", "?");
        if (Get<TooltipTrigger>() is null)
            Add<TooltipTrigger>(tooltip => (tooltip.TextId, tooltip.Direction) = ("TooltipBackpackItem", InstructionTooltip.TooltipDirection.Down));
    }

    public void DisplayEquippedParticles() => Flash();

    // The word "New" has the corner, so a lock waits below it.
    void ShowMark()
    {
        Mark.Show(_cannotBeEquipped ? "lock" : _isEquipped ? "check" : null);
        Mark.Shift = new(0, IsNew ? Badge.Height ?? 0 : 0);
    }
}
