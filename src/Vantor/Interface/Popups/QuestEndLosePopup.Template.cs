/*
 * Puts the defeat window together from fields that OpenAsync fills before the popup is shown: the
 * warning, the amounts and the loot in the body, the two choices and the revival tokens in the
 * footer.
 */
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Popups;

partial class QuestEndLosePopup
{
    public static readonly Template<QuestEndLosePopup, Backdrop> Template = new("Defeat", (popup, backdrop) =>
    {
        // Both cards sit in one row, so switching the row off hides them together when neither
        // coins nor trophies are lost.
        Array.ForEach([popup._coins, popup._trophies], popup._amounts.Children.Add);
        backdrop.Children.Add(new Window(new(940, Height: null, Lift: -40), "You have fallen", canClose: false)
        {
            Children = { new Icon("skull", 110) { Anchor = Anchor.Top, Margin = new(0, -196, 0, 0) } },
            Body = { Children = { popup._warning, popup._amounts, popup._shelf, new Divider() } },
            Footer = { Children = { popup._giveUp, popup._revive, popup._tokens } },
        });
    });

    readonly Label _warning = new() { Style = Style.Speech, TextAlign = Align.Centre };
    readonly Row _amounts = new() { Gather = Align.Centre, Spacing = Theme.Gap };
    readonly RewardCard _coins = new("coin", "Coins", Theme.Health), _trophies = new("trophy", "Trophies", Theme.Health, "Trophy");
    readonly LootShelf _shelf = new(cellSize: 116);
    readonly TokenPill _tokens = new(TokenKind.Revive);
    /// <summary>
    /// It has no keys here, as OpenAsync gives it the cancel shortcut only when the hero has no
    /// token for a revival.
    /// </summary>
    readonly PushButton _giveUp = new("Give up", Tone.Red) { Width = 280, Repeats = Repeats.Barred };
    readonly PushButton _revive = new("Revive", Tone.Gold) { Grow = 1, Keys = Shortcuts.Confirm, Repeats = Repeats.Barred };
}
