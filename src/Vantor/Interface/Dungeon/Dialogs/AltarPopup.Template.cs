/*
 * Builds the popup's window with the story's words above a row of the two blessing cards, which
 * answer to the digits 1 and 2. Title, words and cards are left blank here, since OpenAsync fills
 * them.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Dialogs;

partial class AltarPopup
{
    public static readonly Template<AltarPopup, Backdrop> Template = new("AltarPopup", (popup, backdrop) =>
    {
        Column body = backdrop.Put(popup._window).Body;
        body.Spacing = 24;
        body.Children.Add(popup._words);
        body.Children.Add(new Row { Spacing = 60, Gather = Align.Centre, Children = { popup._left, popup._right } });
    });

    readonly Window _window = new(WindowSize.Medium, "");
    readonly Label _words = new() { Style = Style.Body.At(24), TextAlign = Align.Centre, Margin = new(0, Theme.Near, 0, 0) };
    readonly AltarBlessing _left = new("Left blessing", Key.Digit1);
    readonly AltarBlessing _right = new("Right blessing", Key.Digit2);
}
