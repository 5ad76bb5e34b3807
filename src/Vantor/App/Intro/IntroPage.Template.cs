/*
 * Lays out one page of the intro: a framed picture on one side, the text on the other, and the
 * same picture dimmed behind both. TemplateFor stores the shot, builds the parts from it and
 * registers Pose as the clip that moves the picture. The parts that change later stay in fields:
 * PlayAsync fades in the prompt, Pose moves the pictures and the visitor, and Ring drives the
 * waves.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.App.Intro;

partial class IntroPage
{
    const float PictureWidth = 705, PictureHeight = 940, TextWidth = 760;

    readonly Picture _picture = new() { Anchor = Anchor.Fill, Margin = 5, Clips = true };

    /// <summary>The same picture, dim and as large as the window.</summary>
    readonly Picture _echo = new() { Anchor = Anchor.Fill, Fit = Fit.Cover, Colour = Theme.Violet };

    /// <summary>A medallion that hangs over the frame's corner.</summary>
    readonly Picture _visitor = new()
    {
        IsRound = true,
        Colour = Theme.Gold,
        Anchor = Anchor.BottomRight,
        Width = 300,
        Height = 300,
        Padding = 6,
        Margin = new(0, 0, -80, -30),
    };

    readonly Icon _arrow = new("arrow_right", 36);
    readonly Row _prompt = new() { Spacing = Theme.Gap, Gather = Align.Centre, Opacity = 0 };
    /// <summary>
    /// Stays empty on a page without a bell, so Ring has nothing to move there.
    /// </summary>
    Element[] _waves = [];

    /// <param name="index">From 0.</param>
    public static Template<IntroPage, Panel> TemplateFor(Shot shot, int index, int pageCount) => new($"Page {index + 1}", (page, sheet) =>
    {
        // Must come first, because NewFrame, NewText and Pose all read the shot.
        page._shot = shot;
        (page._picture.Image, page._echo.Image) = (shot.Image, shot.Image);
        sheet.Anchor = Anchor.Fill;
        // The order is the order of painting: the dim picture, the dark veil over it, and the page
        // on top.
        sheet.Put(page._echo);
        sheet.Put(new Panel { Anchor = Anchor.Fill, Colour = Theme.Night.WithAlpha(0.7f), LowerColour = Theme.Ink.WithAlpha(0.95f) });
        sheet.Put(new Row { Anchor = Anchor.Centre, Spacing = 110, Children = { page.NewFrame(), page.NewText(index, pageCount) } });
        // The clip itself runs evenly because Pose does its own easing; a curve here would bend
        // the movement twice.
        page._animation = sheet.Add<MotionPlayer>(player => player.Add(Clip, new(2, Ease.Linear), page.Pose));
    });

    static Row NewDots(int index, int count)
    {
        var dots = new Row { Spacing = Theme.Gap, Gather = Align.Centre };
        // Dots up to and including this page are gold: the second of four pages has index 1 and
        // shows two gold and two violet ones.
        for (int dot = 0; dot < count; dot++)
            dots.Put(new Picture { IsRound = true, Width = 14, Height = 14, Colour = dot <= index ? Theme.Gold : Theme.Violet });
        return dots;
    }

    Panel NewFrame()
    {
        _visitor.IsActive = _shot.Visitor != null;
        _visitor.Put(new Picture { Image = _shot.Visitor, Anchor = Anchor.Fill });
        // The waves are children of the picture, which clips them, so a ring that grows past its
        // edge does not cover the frame or the text.
        _waves = [.. Enumerable.Range(0, _shot.Bell is null ? 0 : 3).Select(_ => _picture.Put(NewWave()))];
        return new()
        {
            Width = PictureWidth,
            Height = PictureHeight,
            Children = { new Halo(Theme.Story.WithAlpha(0.55f), 1500), _picture, new Board("frame") { Anchor = Anchor.Fill }, _visitor },
        };
    }

    /// <summary>
    /// Made at its full size of 690; Ring scales it down to a quarter, 172.5, and lets it grow from
    /// there.
    /// </summary>
    static Element NewWave() =>
        new Bar { Shape = BarShape.Round, Thickness = 12, Colour = Theme.Gold, Anchor = Anchor.Centre, Width = 690, Height = 690 };

    Panel NewText(int index, int pageCount)
    {
        string text = TextEntryRecord.GetTextForId(_shot.TextId);
        // Counts characters: a text of 39 gets the large title style, one of 40 the smaller speech
        // style.
        bool isOneLine = text.Length < 40;
        var words = new Label(text, isOneLine ? Style.Title.At(68) : Style.Speech.At(44)) { TextAlign = Align.Centre };
        // PlayAsync looks for the Typewriter in the page and waits for it, so this label must
        // carry one.
        words.Add<Typewriter>();
        var story = new Column { Anchor = Anchor.AlongMiddle, Spacing = Theme.Far };
        if (_shot.Title is { } title)
            story.Put(new Label(title, Style.Heading.At(112)) { TextAlign = Align.Centre });
        story.Put(new Divider());
        story.Put(words);
        story.Put(new Divider());

        // The prompt starts with an opacity of 0 and appears only when the text has been written
        // or cut short.
        _prompt.Put(new Label("Click or press any key", Style.Small.At(26)));
        _prompt.Put(_arrow);
        var foot = new Column { Anchor = Anchor.AlongBottom, Spacing = Theme.Far, Children = { _prompt, NewDots(index, pageCount) } };
        return new() { Width = TextWidth, Height = PictureHeight, Children = { story, foot } };
    }
}
