/*
 * Builds the layers of the screen overlay: the red glow, the defeat screen and the prompt to
 * click. All three start inactive. OnUpdate turns the glow on when health is low, while
 * DefeatAnimationAsync and PlayTapToContinue show the other two.
 */
using CorvaneCore.UI.Effects;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Hud;

partial class ScreenEffectOverlay
{
    /// <summary>Stands on a canvas of its own: when the hero dies, it stays while the rest of the HUD goes.</summary>
    public static readonly Template<ScreenEffectOverlay, Panel> Template = new("Screen effects", (overlay, root) =>
    {
        // The overlay covers the play area, so it has to let clicks through to what lies below.
        root.OnCanvas(CanvasOrder.TownTabs).IgnoresPointer = true;
        overlay._glow.Add<Vignette>();
        var defeat = new Panel
        {
            Name = "Defeat",
            Colour = Theme.Shade,
            Anchor = Anchor.Fill,
            IsActive = false,
            Children =
            {
                new Halo(Theme.Health.WithAlpha(0.5f), 900),
                new Column
                {
                    Anchor = Anchor.Centre,
                    Width = 640,
                    Spacing = Theme.Near,
                    Children =
                    {
                        new Icon("skull", 128) { Anchor = Anchor.Centre },
                        new Label("Defeat", Style.Banner.At(110).In(Theme.Bad)) { Anchor = Anchor.Centre },
                        new Divider(),
                    },
                },
            },
        };
        overlay._defeat = defeat.AddMotions("Defeat");
        // Activating the panel is enough to start the motion; DefeatAnimationAsync does that and
        // then waits until it has stopped playing.
        overlay._defeat.WhenShown = "Defeat";
        root.Children.Add(overlay._glow);
        root.Children.Add(defeat);
        root.Children.Add(overlay._prompt.PoppingUp());
    });

    readonly Picture _glow = new() { Name = "Glow", Colour = Theme.Health, Anchor = Anchor.Fill, IsActive = false };
    readonly Label _prompt = new("Click to continue", Style.Number.At(30)) { Anchor = Anchor.Centre, Margin = new(0, 440, 0, 0), IsActive = false };
    /// <summary>
    /// Assigned by the template, as the motions can only be added once the defeat panel exists.
    /// </summary>
    MotionPlayer _defeat = null!;
}
