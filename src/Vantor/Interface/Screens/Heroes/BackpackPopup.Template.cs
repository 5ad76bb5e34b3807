/*
 * Builds the backpack window as a row of three columns: hero and pet, keys and tokens, and loot.
 * The template calls Fighters, Pockets and Loot, which put the popup's own fields into framed
 * sections, so filling those fields later changes what the window shows. In the pet, key and token
 * sections the content and its "nothing here" note share one space, so whoever fills the popup has
 * to choose which of them is active.
 */
using Vantor.GameData;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Heroes;

partial class BackpackPopup
{
    const float CellSize = 108;

    public static readonly Template<BackpackPopup, Backdrop> Template = new("Backpack popup", (popup, backdrop) =>
    {
        // The assignment replaces the whole key list, so the cancel keys are spread in beside B to
        // keep them working.
        popup._window.Close.Keys = [Key.B, .. Shortcuts.Cancel];
        // The first two columns have fixed widths of 280 and 248; the loot board grows into what
        // is left of the row.
        popup._window.Body.Children.Add(new Row { Grow = 1, Spacing = Theme.Gap, Children = { popup.Fighters(), popup.Pockets(), popup.Loot() } });
        backdrop.Layering.Order = CanvasOrder.Pause;
        backdrop.Children.Add(popup._window);
    });

    readonly Window _window = new(WindowSize.Medium, "Backpack");
    readonly Label _attackSpeed = Value(), _damage = Value(), _petCombatDescription = Value(), _coins = new() { Style = Style.Strong.At(26) };
    readonly Column _pet = new() { Anchor = Anchor.AlongMiddle, Spacing = Theme.Near };
    readonly PetItemImage _petCell = new(120) { Sound = null, Anchor = Anchor.Top };
    readonly Label _petName = new() { Style = Style.Strong.At(24).In(Theme.Gold), TextAlign = Align.Centre };
    readonly EmptyNote _noPet = new("pet_rest", Prose.BackpackNoPet.Text, iconSize: 80);

    readonly GateKeysContainer _gateKeys = new() { Anchor = Anchor.Centre, Margin = 0, Spacing = 0, Scale = new(1.4f) };
    readonly EmptyNote _noKeys = new("key_moon", Prose.BackpackNoKeys.Text, iconSize: 64);
    readonly Column _consumables = new() { Anchor = Anchor.Centre, Spacing = Theme.Gap };
    readonly EmptyNote _noConsumables = new("token_revive", Prose.BackpackNoTokens.Text, iconSize: 80);

    /// <summary>
    /// The cells alone need 4 * 108 + 3 * 9 = 459 across and 5 * 108 + 4 * 9 = 576 down, so a
    /// change of CellSize has to fit the window.
    /// </summary>
    readonly CellShelf _loot = new(columns: 4, rows: 5, CellSize, spacing: 9, new("chest", Prose.BackpackNoLoot.Text));

    static Label Value() => new() { Style = Style.Body.At(25), TextAlign = Align.Centre };

    /// <param name="grow">Its share of the column.</param>
    static Board Section(Element heading, float grow, params Element[] contents)
    {
        // A plain panel, not a column: its contents lie over each other, which lets a note stand
        // where the content would be.
        var room = new Panel { Grow = 1 };
        Array.ForEach(contents, room.Children.Add);
        var lines = new Column { Anchor = Anchor.Fill, Spacing = Theme.Near, Children = { heading, room } };
        return new Board("inset") { Grow = grow, Anchor = Anchor.Fill, Padding = Theme.Gap, Children = { lines } };
    }

    static Label Heading(string text) => new(text, Style.Heading) { TextAlign = Align.Centre };

    static Column Stack(float width, Element upper, Element lower) =>
        new() { Width = width, Anchor = Anchor.Fill, Spacing = Theme.Gap, Children = { upper, lower } };

    Column Fighters()
    {
        // The element type is spelled out because a cell and two labels give the compiler no
        // common type to infer.
        Array.ForEach<Element>([_petCell, _petName, _petCombatDescription], _pet.Children.Add);
        var values = new Column { Anchor = Anchor.AlongMiddle, Spacing = 12, Children = { _attackSpeed, _damage } };
        // The weights 2 and 3 split the free height, so the hero gets two fifths and the pet three
        // fifths.
        return Stack(280, Section(Heading("Hero"), grow: 2, values), Section(Heading("Pet"), grow: 3, _pet, _noPet));
    }

    Column Pockets() => Stack(
        248, Section(Heading("Keys"), grow: 2, _gateKeys, _noKeys), Section(Heading("Tokens"), grow: 3, _consumables, _noConsumables));

    Board Loot()
    {
        // The label grows, which pushes the coins to the far end of the row.
        var heading = new Row { Margin = new(12, 0), Children = { new Label("Loot", Style.Heading) { Grow = 1 }, _coins } };
        return Section(heading, grow: 1, _loot);
    }
}
