/*
 * Lays out one skill check as a wide button: the icon in its glow, the label above its terms, and
 * the needed number at the end. The finding lies centred over the same space as that offer, as a
 * separate child, so the two can be switched independently. The constructor leaves the texts and
 * the icon empty and the entry inactive, so it has to be filled and activated before a player sees
 * it.
 */
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Dialogs;

partial class SkillCheckEntry
{
    readonly Halo _innerGlow = new(Colour.White, 150);
    readonly Icon _icon = new(null, 88) { Anchor = Anchor.Centre };
    readonly Label _label = new() { Style = Style.Title.At(27), Wraps = false };
    readonly Tag _band = new("", Colour.White);
    readonly Label _bonus = new() { Style = Style.Strong.At(20).In(Theme.Good) };
    readonly Label _difficulty = new() { Style = Style.Number.At(48), Anchor = Anchor.Centre };
    readonly Label _stake = new() { Name = "Stake", Style = Style.Strong.At(20), Wraps = false };
    readonly Row _offer = new() { Anchor = Anchor.Fill, Spacing = Theme.Gap };
    readonly Label _finding = new() { Name = "Finding", Style = Style.Number.At(44), Anchor = Anchor.Centre, Wraps = false };
    readonly KeyCap _keyCap;

    public SkillCheckEntry(Key key)
    {
        (Key, Height, Padding, IsActive) = (key, 116, new(Theme.Inner, 0), false);
        _offer.Children.Add(new Panel { Width = 88, Height = 88, Children = { _innerGlow, _icon } });
        var terms = new Row { Spacing = 14, Children = { _band, _bonus, _stake } };
        var caption = new Label("You need", Style.Body.At(18).In(Theme.Muted)) { Anchor = Anchor.Centre, Wraps = false };
        _offer.Children.Add(new Column { Grow = 1, Spacing = 6, Children = { _label, terms } });
        _offer.Children.Add(new Column { Spacing = -6, Children = { caption, _difficulty } });
        Children.Add(_offer);
        Children.Add(_finding);
        // The negative margin takes back the entry's side padding and goes 15 units further, so
        // the key cap juts out over the left edge.
        _keyCap = this.Put(new KeyCap(key) { Anchor = Anchor.Left, Margin = new(-Theme.Inner - 15, 0, 0, 0) });
        // The condition is passed as a function because Type isn't settled while the constructor
        // runs. It limits the tutorial's pointer to the toxicology entry.
        InstructionTarget.Mark(
            this, InstructionTarget.InstructionTargetId.Fountain, InstructionTooltip.TooltipDirection.Down,
            () => Type is Config.ButtonType.Toxicology);
    }
}
