using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>A pool of light in which the hero or a pet stands, live.</summary>
public sealed class PortraitStage : Element
{
    public PortraitStage(Colour light)
    {
        IgnoresPointer = true;
        Children.Add(new Board("glow") { Anchor = Anchor.Fill, Colour = light });
        Children.Add(Figure);
    }

    public Picture Figure { get; } = new() { Anchor = Anchor.Fill, IsActive = false };

    /// <summary>Hangs on the root of the screen, which never moves: the window around the stage swells as it opens.</summary>
    public CharacterPortraitRenderer Booth => field ??= Canvas!.Root.Create(CharacterPortraitRenderer.Template);
}
