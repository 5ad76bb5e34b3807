/*
 * Builds the bar from a track, three fills stacked in a panel and a label on top. The lengths come
 * from _maxLength, which is set here and which ShowLengths divides by.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Widgets;

partial class ProgressBarWithShadow
{
    const float Rim = 4;

    readonly Board _track = new("bar_track") { Anchor = new(Align.Start, Align.Fill), TakesPointer = false };
    readonly Bar _highlight = Fill(Colour.White.WithAlpha(0.4f));
    float _maxLength;

    /// <summary>In the middle of the full length. Its owner writes the number.</summary>
    public Label Label { get; } = new() { Style = Style.Number.At(27), Anchor = Anchor.Centre };

    internal Bar Foreground { get; } = Fill(Colour.White);
    internal Bar Shadow { get; } = Fill(Colour.White);

    /// <param name="width">At the full amount; more stands out of it to the right.</param>
    public static Template<ProgressBarWithShadow, Panel> Template(Colour colour, float width, float height = 44) => new("Bar", (bar, root) =>
    {
        (root.Width, root.Height, bar.Foreground.Colour) = (width, height, colour);
        bar.Shadow.Colour = Theme.TrailOf(colour);
        // The given width holds only the full amount. A width of 358 leaves 350 inside the rims,
        // and 350 / 0.7 = 500 is the room for more.
        bar._maxLength = (width - (2 * Rim)) / ShareWhenFull;
        root.Children.Add(bar._track);
        root.Children.Add(new Panel
        {
            Width = bar._maxLength,
            Anchor = new(Align.Start, Align.Fill),
            Margin = Rim,
            Children = { bar.Shadow, bar.Foreground, bar._highlight },
        });
        root.Children.Add(bar.Label);
        // Init has to follow _maxLength, from which it takes the starting length. It also hides
        // the highlight, which would otherwise cover the bar.
        bar.Init(1, 1);
    });

    static Bar Fill(Colour colour) => new() { Image = "panels/bar_fill", Colour = colour, Anchor = Anchor.Fill };
}
