/*
 * Builds the two signs that Wayfinder fades in and out: a parchment with the first instructions,
 * and a pointer made of a halo, an arrow and a quest icon. Both begin at opacity 0, so they fade
 * in when first needed.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Town;

partial class Wayfinder
{
    const float PointerSize = 84;

    public static readonly Template<Wayfinder, Panel> Template = new("Wayfinder", (wayfinder, root) =>
    {
        root.OnCanvas(CanvasOrder.Signs).IgnoresPointer = true;
        string words = TextEntryRecord.GetTextForId("TutorialFirstSteps");
        wayfinder._firstSteps.Children.Add(new IconLabel("quest", words, 48, Style.Strong.At(24).In(Theme.Brown)));
        wayfinder._pointer.Children.Add(new Halo(Theme.Gold, 200).Pulsing());
        wayfinder._pointer.Children.Add(wayfinder._arrow);
        wayfinder._pointer.Children.Add(new Icon("quest", PointerSize));
        root.Children.Add(wayfinder._firstSteps);
        root.Children.Add(wayfinder._pointer);
    });

    readonly Board _firstSteps = new("parchment")
    {
        Name = "First steps",
        Opacity = 0,
        Padding = new(Theme.Far, 18),
        Anchor = Anchor.Bottom,
        Margin = 190,
    };

    readonly Panel _pointer = new() { Name = "Quest pointer", Opacity = 0, Width = PointerSize, Height = PointerSize };
    /// <summary>
    /// The wider dark chevron lies under the gold one and leaves a rim of (17 - 9) / 2 = 4 units.
    /// Its tip at (114, 42) is level with the panel's middle at 42, so a turn of 0 points right, as
    /// the angle in PointAt expects.
    /// </summary>
    readonly Panel _arrow = new() { Anchor = Anchor.Fill, Children = { Chevron(Theme.Ink, 17), Chevron(Theme.Gold, 9) } };

    /// <summary>To the right of the icon, pointing away from it.</summary>
    static Stroke Chevron(Colour colour, float thickness) =>
        new() { Points = [new(94, 22), new(114, 42), new(94, 62)], Thickness = thickness, Colour = colour };
}
