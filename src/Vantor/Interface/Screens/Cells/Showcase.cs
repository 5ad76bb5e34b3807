using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Cells;

/// <summary>The details of a fish, a bait or a book: a large cell in its own light, the name, and lines of text below.</summary>
public abstract class Showcase : Board
{
    protected const float CellSize = 190;

    readonly Halo _light = new(Theme.Gold, 2.1f * CellSize);
    readonly Label _title = new() { Style = Style.Strong.At(32), TextAlign = Align.Centre, Height = 46, Wraps = false, Shrinks = true };

    protected Showcase(Cell cell) : base("tooltip")
    {
        (cell.IgnoresPointer, cell.Anchor, Padding) = (true, Anchor.Centre, new(Theme.Far, Theme.Inner));
        Lines.Children.Add(new Panel { Height = CellSize + Theme.Inner, Children = { _light, cell } });
        Lines.Children.Add(_title);
        Lines.Children.Add(new Divider());
        Children.Add(Lines);
    }

    protected Column Lines { get; } = new() { Anchor = Anchor.Fill, Gather = Align.Centre, Spacing = 12 };

    protected Label AddLine(TextStyle style) => Lines.Put(new Label { Style = style, TextAlign = Align.Centre });

    protected void ShowTitle(string title, Rarity rarity) =>
        (_title.Text, _title.Colour, _light.Colour) = (title, Theme.Of(rarity), Theme.Of(rarity).WithAlpha(0.45f));
}
