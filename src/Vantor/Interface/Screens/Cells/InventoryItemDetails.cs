/*
 * Lays out two faces on one board, the details of an item and a note for an empty slot, and
 * Configure shows exactly one of them. The compared item serves both: its power is set against
 * that of the item, or, when there is no item, its type names the slot in the note. The cell is
 * filled before the emblem and holds the item that the power tooltip later explains.
 */
using Vantor.Hero.Items;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Cells;

/// <summary>All about one item, compared with another. It is as high as its text; given less room, the affixes get smaller letters.</summary>
public sealed class InventoryItemDetails : Board
{
    const float CellSize = 104;

    readonly Label _nothing = new() { Style = Style.Body.At(24).In(Theme.Muted), Anchor = Anchor.Centre };
    readonly Panel _something = new() { Anchor = Anchor.Fill };
    readonly InventoryItemImage _cell = new(CellSize) { IsPassive = true, Anchor = Anchor.TopLeft };
    readonly Label _name = new() { Style = Style.Heading.At(27), Height = 34, Wraps = false, Shrinks = true };
    readonly Label _kind = new() { Style = Style.Body.In(Theme.Muted), Wraps = false, Shrinks = true };
    /// <summary>
    /// The label fills the same panel as the head row, so its top margin of 104 + 12 = 116 keeps
    /// the text below the cell.
    /// </summary>
    readonly Label _affixes = new() { Style = Style.Body.At(25), Shrinks = true, Anchor = Anchor.Fill, Margin = new(0, CellSize + 12, 0, 0) };
    readonly Icon _emblem = new(null, 230) { Anchor = Anchor.BottomRight, Margin = new(0, -230, -16, -16), Opacity = 0.1f };
    readonly Label _worn = new("Equipped", Style.Body.In(Theme.Good)) { Wraps = false };

    public InventoryItemDetails() : base("tooltip")
    {
        Padding = Theme.Inner;
        var head = new Column { Grow = 1, Spacing = 1, Children = { _name, _kind, new Row { Spacing = Theme.Gap, Children = { Power, _worn } } } };
        // Added first, so that the emblem lies behind the row and the affixes. The negative margin
        // widens the clipping area by a gap on each side, and the equal padding moves the content
        // back in.
        _something.Children.Add(new Panel { Anchor = Anchor.Fill, Margin = -Theme.Gap, Padding = Theme.Gap, Clips = true, Children = { _emblem } });
        _something.Children.Add(new Row { Anchor = Anchor.AlongTop, Spacing = 18, Children = { _cell, head } });
        _something.Children.Add(_affixes);
        Children.Add(_something);
        Children.Add(_nothing);
        // The item is read on each call, so the words follow later Configure calls; anything but a
        // weapon gives null.
        Power.Add<TextTooltip>(tooltip => tooltip.Words = () => _cell.Item is Weapon weapon ? Explain(weapon) : null);
    }

    /// <summary>On a weapon, its tooltip explains the number.</summary>
    public PowerPlate Power { get; } = new();

    public void Configure(Item? item, Item? compareWith, bool equipped, bool showNonEquippableIndicator = false)
    {
        (_something.IsActive, _nothing.IsActive) = (item is not null, item is null);
        if (item is null)
        {
            // The missing item can't name its slot, so the other one does: beside a ring, with
            // equipped true, this reads "No ring equipped". With both null it says "item".
            _nothing.Text = $"No {SlotOf(compareWith)} {(equipped ? "equipped" : "in inventory")}";
            return;
        }

        _cell.Configure(item, showNotEquippable: showNonEquippableIndicator);
        (_cell.IsEquipped, _worn.IsActive) = (equipped, equipped);
        (_name.Text, _name.Colour) = (item.GetName(), Theme.Of(item.Rarity));
        _kind.Text = $"{item.Rarity} {SlotOf(item)}";
        // Borrows the picture that the cell was given above, so it must follow the cell's
        // Configure.
        _emblem.Show(_cell.Icon.Image);
        Power.Show(item, compareWith);
        // Only a weapon adds a damage line; for other items the array is empty, so the text
        // doesn't start with a blank line.
        _affixes.Text = Recoloured(string.Join('\n', [.. DamageRange(item), .. item.GetAffixesDescriptions()]));
    }

    static string[] DamageRange(Item item) => item is Weapon weapon ? [$"{RichText.Sprite("Attack")} {weapon.MinDamage}-{weapon.MaxDamage}"] : [];

    // On a dark panel the icons need their own colours, and red would say "you can't", which no affix does.
    static string Recoloured(string affixes) => affixes.Replace(" color=#005B12", "").Replace("<color=red>", "<color=green>");

    /// <summary>
    /// The rate is the inverse of the cooldown: 0.8 seconds gives 1 / 0.8 = 1.25 hits per second.
    /// </summary>
    static string Explain(Weapon weapon) =>
        $"{weapon.BaseValue:F2} damage per second (DPS)\n{weapon.MinDamage}-{weapon.MaxDamage} damage per hit\n"
        + $"{1 / weapon.AttackCooldown:F2} hits per second";

    static string SlotOf(Item? item) => item switch
    {
        Weapon => "weapon",
        Armor => "armor",
        Ring => "ring",
        Boots => "boots",
        _ => "item",
    };
}
