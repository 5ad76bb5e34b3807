/*
 * Holds the elements that the shops share and joins them into one window of two panes. A shop's
 * template calls Build with its keeper and its own detail elements; the other half of the class
 * then fills the grid and switches elements on and off. The details column and the keeper share
 * one place, and Choose shows one of them at a time.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Shops;

partial class ShopScreen<TGoods, TCell>
{
    const float CellSize = 164;

    readonly TwoPane _window = new("");
    readonly Grid _grid = new() { Columns = 3, Spacing = 12 };
    readonly Column _soldOut = new() { Name = "Sold out", Anchor = Anchor.Centre, Width = 620, Spacing = Theme.Gap };
    readonly CountdownLabel _timeLeft = new();
    readonly PushButton _refresh = new("Refresh") { Repeats = Repeats.Barred };
    readonly TokenPill _tokens = new(TokenKind.ShopRefresh);
    readonly Column _details = new() { Name = "Details", Grow = 1, Spacing = Theme.Gap };
    readonly Panel _keeper = new() { Name = "Keeper", Grow = 1 };
    readonly Board _greeting = new("parchment") { Anchor = Anchor.AlongBottom, Margin = Theme.Far, Padding = new(Theme.Far, Theme.Inner) };
    /// <summary>
    /// Silent itself, because Buy plays the purchase sound.
    /// </summary>
    readonly PushButton _buy = new("Buy", Tone.Gold) { Height = 80, Key = Key.Enter, Sound = null };

    protected Label SoldOutLabel { get; } = new() { Style = Style.Speech.In(Theme.Muted), TextAlign = Align.Centre };

    /// <param name="details">Take the keeper's place while something is chosen.</param>
    protected void Build(Backdrop backdrop, Keeper keeper, params Element[] details)
    {
        _window.Title = keeper.ShopName;
        _window.List.Items.Children.Add(_grid);
        _window.List.Children.Add(_soldOut);
        _soldOut.Children.Add(new Icon("chest", 150) { Anchor = Anchor.Top, Colour = Theme.Muted });
        // A starting text, which a shop may change later through SoldOutLabel.
        _soldOut.Put(SoldOutLabel).Text = keeper.SoldOut.Text;

        var renewal = new IconLabel("timer", "New goods in", 42, Style.Body.At(23).In(Theme.Muted));
        // Serve hides the whole footer for a shop without restocking, so these need no switch of
        // their own.
        Element[] footer = [renewal, _timeLeft, new Spacer(), _refresh, _tokens];
        Array.ForEach(footer, _window.ListFooter.Children.Add);

        _greeting.Children.Add(
            new Label(keeper.Greeting.Text, Style.Strong.At(24).In(Theme.Brown)) { Anchor = Anchor.Fill, TextAlign = Align.Centre });
        _keeper.Children.Add(new Illustration($"Illustrations/{keeper.Place}", $"Illustrations/{keeper.Person}")
        {
            Width = null,
            Height = null,
            Anchor = Anchor.Fill,
            Figure = { Margin = new(0, Theme.Gap, 0, Theme.Near) },
        });
        _keeper.Children.Add(_greeting);

        // Order counts here: the elements stand in the column as the shop passed them.
        Array.ForEach(details, _details.Children.Add);
        _window.Details.Children.Add(_details);
        _window.Details.Children.Add(_keeper);
        _window.Actions.Children.Add(_buy);
        backdrop.Children.Add(_window);
    }

    /// <summary>
    /// The cell ignores the pointer so that presses reach the card around it, which carries the
    /// handler for choosing. Three cards of 296 with two gaps of 12 make a grid row 912 wide.
    /// </summary>
    static Card CardFor(TCell cell, string name)
    {
        (cell.Anchor, cell.IgnoresPointer) = (Anchor.Top, true);
        return new Card { Name = name, Width = 296, Height = 284, Repeats = Repeats.Ignored, Children = { cell } }.Gliding();
    }
}
