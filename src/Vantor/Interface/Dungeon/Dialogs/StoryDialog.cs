using CorvaneCore.Logging;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>What the dialogs that tell a row of the story table share: picture, banner, typed words, and a yes and a no below them.</summary>
public abstract class StoryDialog : Popup
{
    static readonly ILogger Logger = LogManager.GetLogger<StoryDialog>();

    readonly Column _answers = new() { Spacing = 12 };
    Typewriter _typewriter = null!;   // set by Furnish

    protected StoryWindow Window { get; } = new();

    protected PushButton Positive { get; } = new("", Tone.Gold) { Name = "Positive", Keys = Shortcuts.Confirm };

    protected PushButton Negative { get; } = new("") { Name = "Negative", Keys = Shortcuts.Cancel, Height = 64 };

    /// <param name="extras">What stands between the words and the answers.</param>
    protected void Furnish(Backdrop backdrop, params Element[] extras)
    {
        _typewriter = Window.Words.Add<Typewriter>();
        _answers.Children.Add(Positive);
        _answers.Children.Add(Negative);
        Array.ForEach([.. extras, _answers], Window.Choices.Children.Add);
        backdrop.Children.Add(Window);
    }

    /// <summary>The story's picture, as it looks in the place where the hero is.</summary>
    protected static string? SceneOf(StoryRecord story) =>
        Sprites.IllustrationIn(PlayerState.CharacterData.CurrentDungeonQuest.GetLocation()?.EnvironmentSceneName, story.IllustrationSpriteName);

    /// <summary>Takes over the texts and the banner's colour.</summary>
    protected void Tell(StoryRecord story)
    {
        (Window.Banner.Text, Window.Words.Text) = (story.Title, story.Description);
        (Positive.Text, Negative.Text) = (story.PositiveText, story.NegativeText);
        if (Colour.TryParse(story.BannerColor, out Colour colour))
            Window.Banner.Tint = colour;
        else
            Logger.LogError($"Failed to parse banner color: {story.BannerColor}");
    }

    /// <summary>Types the words while the answers are hidden. Returns whether the player cut it short.</summary>
    protected Task<bool> TypeAsync(CancellationToken token)
    {
        (_answers.Opacity, _answers.IgnoresPointer) = (0, true);   // they keep their room, so that the words never move
        return _typewriter.WriteAsync(token);
    }

    /// <param name="turn">How many things appear before them.</param>
    protected void ShowAnswers(int turn = 0)
    {
        _answers.IgnoresPointer = false;
        _answers.PopIn(turn).Drop();
    }

    /// <summary>Opens, types the words, and returns whether the answer was yes. Where there is only one answer, Enter and Esc both give it.</summary>
    protected Task<bool> AskAsync(bool offersPositive, bool offersNegative, CancellationToken token) => Show(async open =>
    {
        (Positive.IsActive, Negative.IsActive) = (offersPositive, offersNegative);
        if (offersPositive != offersNegative)
            Positive.Keys = Negative.Keys = Shortcuts.GoOn;
        await TypeAsync(open);
        ShowAnswers();
        return await FirstOf(open, (Positive.NextClick, true), (Negative.NextClick, false));
    }, token);
}
