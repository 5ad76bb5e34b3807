/*
 * Holds the script of the intro and builds its pages from it, in the order of Shots, which is also
 * the order of telling.
 */
using Vantor.Audio;
using Vantor.Interface.Kit;

namespace Vantor.App.Intro;

partial class IntroScene
{
    const string Square = "Illustrations/place_square.png", Inn = "Illustrations/place_inn.png";

    static readonly Box Town = View(0.5f, 0.5f, 0.96f), Tower = View(0.53f, 0.31f, 0.6f), Belfry = View(0.535f, 0.27f, 0.44f);

    /// <summary>
    /// A page on the same picture starts where the one before ended, so the view glides on.
    /// Starting from Box.Unit makes Pose fade the page in. There may be no more shots than
    /// MostPages.
    /// </summary>
    static readonly Shot[] Shots =
    [
        new("IntroPage1", Square, From: Box.Unit, To: Town) { Title = "Latebell" },
        new("IntroPage2", Square, From: Town, To: Tower),
        new("IntroPage3", Square, From: Tower, To: Belfry) { Bell = new(0.535f, 0.28f) },
        new("IntroPage4", Inn, From: Box.Unit, To: View(0.56f, 0.54f, 0.88f)) { Visitor = "Illustrations/foe_skeleton.png" },
    ];

    public static readonly Template<IntroScene, Panel> Template = new("Intro", (_, book) =>
    {
        book.OnCanvas(CanvasOrder.Hud).Colour = Theme.Ink;
        book.Add<PlayMusic>(music => music.MusicId = VantorAudio.MusicIntro);
        foreach ((int index, Shot shot) in Shots.Index())
            book.Create(IntroPage.TemplateFor(shot, index, Shots.Length));
    });

    /// <summary>
    /// The point is the centre: Tower, with 0.53, 0.31 and 0.6, spans 0.23 to 0.83 across and 0.01
    /// to 0.61 down.
    /// </summary>
    static Box View(float x, float y, float share) => Box.Around(new(x, y), new(share));
}
