/*
 * Shows one row of the story table and turns the player's answer into an encounter result.
 * OnResultAsync sets the scene, the optional figure and the texts, and then lets AskAsync open the
 * dialog and wait. A missing picture throws before the dialog is opened.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>Somebody speaks, or something happens, and the player answers.</summary>
public sealed class StoryPopup : StoryDialog
{
    const float EntranceWay = 60;

    static readonly Motion Entrance = new(0.45f, Motions.Settle, Unscaled: true, Delay: 0.08f);

    public static readonly Template<StoryPopup, Backdrop> Template = new("StoryPopup", (popup, backdrop) =>
    {
        popup.Furnish(backdrop);
        popup.Window.CentreWords();
    });

    public async Task<StoryEncounter.Result> OnResultAsync(StoryRecord story, CancellationToken ct)
    {
        Window.Illustration.Scene = Sprites.Illustration(story.IllustrationSpriteName)
            ?? throw new InvalidOperationException($"Story {story.Name} has no background ({story.IllustrationSpriteName})");
        if (!string.IsNullOrEmpty(story.ForegroundPrefabName))
            BringFigure(story);
        Tell(story);

        // Positive and QuestStart offer yes alone, Choice offers both, and any other type offers
        // no alone.
        bool onlyAgrees = story.Type is StoryType.Positive or StoryType.QuestStart;
        bool agrees = await AskAsync(offersPositive: onlyAgrees || story.Type is StoryType.Choice, offersNegative: !onlyAgrees, ct);
        return agrees ? StoryEncounter.Result.Positive : StoryEncounter.Result.Negative;
    }

    void BringFigure(StoryRecord story)
    {
        string name = $"{story.ForegroundPrefabName}_Prefab";
        Window.Illustration.Person = Sprites.Figure(name) ?? throw new InvalidOperationException($"Story {story.Name} has no foreground ({name})");
        Picture figure = Window.Illustration.Figure;
        // As t goes from 0 to 1, the figure starts at -60 and transparent, and is at -30 and half
        // visible when t is 0.5.
        figure.Animate(Entrance, t => new Stance(X: EntranceWay * (t - 1), Opacity: t).ApplyTo(figure)).Drop();
    }
}
