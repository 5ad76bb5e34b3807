using Vantor.Interface.Kit;

namespace Vantor.App;

partial class StartMain
{
    public static readonly Template<StartMain> Template = new("Loading", screen =>
    {
        var progress = new ProgressBar(Theme.Gold, height: 32) { Width = 720, Anchor = Anchor.Centre };
        screen._progressBar = progress.Fill;
        screen._progressBar.Value = 0;

        // No text of the tables stands here: this screen tells the player when they can't be read.
        screen._status = new Label("Listening for the bell…", Style.Number.At(28)) { TextAlign = Align.Centre };

        Picture page = screen.Object.Put(NewBackground());
        page.Put(new Panel { Anchor = Anchor.AlongBottom, Height = 480, Colour = Theme.Ink.WithAlpha(0), LowerColour = Theme.Ink });
        var title = new Label("Vantor", Style.Banner.At(132).In(Theme.Gold)) { TextAlign = Align.Centre };
        page.Put(new Column
        {
            Anchor = Anchor.AlongBottom,
            Margin = Theme.Far,
            Spacing = 4,
            Children = { title.PoppingUp(), screen._status, progress },
        });
    });

    /// <summary>The picture that the window already shows before the game's first frame.</summary>
    internal static Picture NewBackground() =>
        new Picture { Image = "Illustrations/loading.png", Fit = Fit.Cover, Anchor = Anchor.Fill }.OnCanvas(CanvasOrder.Hud);
}
