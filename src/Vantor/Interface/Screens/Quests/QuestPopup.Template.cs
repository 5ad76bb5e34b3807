/*
 * Builds the window with a quest's details: the map on the left, and on the right the title,
 * story, task, facts and the two answers. Template joins the parts made by the fields and adds the
 * typewriter that writes the story. The texts, icons and map are filled later by OpenAsync, which
 * also holds back the task and the buttons until the story is told.
 */
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Quests;

partial class QuestPopup
{
    /// <summary>It stands on the shade of the quest log and leaves the town bar free.</summary>
    public static readonly Template<QuestPopup, Backdrop> Template = new("Quest details", (popup, backdrop) =>
    {
        (backdrop.Shade.IsActive, backdrop.Layering.IsModal) = (false, false);
        // TellAsync fetches this component without a check for null, so it must be added here.
        popup._story.Add<Typewriter>();
        InstructionTarget.Mark(popup._start, InstructionTarget.InstructionTargetId.QuestStartButton, InstructionTooltip.TooltipDirection.Up);

        // The task and the start button sit in panels of their own, which stay active and keep the
        // space while TellAsync hides their contents.
        var side = new Column
        {
            Grow = 1,
            Anchor = Anchor.Fill,
            Margin = new(0, Theme.Near),
            Spacing = Theme.Gap,
            Children =
            {
                popup._title,
                popup._story,
                new Panel { Height = 72, Children = { popup._task } },
                Fact("Difficulty", popup._difficulty),
                Fact("Reward", popup._rewards),
                new Row { Height = 80, Spacing = Theme.Gap, Children = { popup._decline, new Panel { Grow = 1, Children = { popup._start } } } },
            },
        };
        popup._window.Body.Children.Add(new Row { Grow = 1, Spacing = 36, Children = { popup._map, side } });
        backdrop.Children.Add(popup._window);
    });

    readonly Window _window = new(WindowSize.Large) { Close = { IsActive = true } };
    readonly QuestMap _map = new();
    readonly Banner _title = new("", Theme.Story) { Margin = new(-14, 0, -4, 0) };
    /// <summary>
    /// Takes the height the other rows leave over, and shrinks its text when a long story doesn't
    /// fit.
    /// </summary>
    readonly Label _story = new() { Style = Style.Speech.At(31), Grow = 1, Shrinks = true };
    readonly TaskRow _task = new() { Anchor = Anchor.Fill, Label = { Style = Style.Body.At(23) } };
    readonly DifficultyTag _difficulty = new();
    readonly RewardLine _rewards = new();

    /// <summary>
    /// Has the same shortcut as the first row of the log, whose window is hidden while these
    /// details are open.
    /// </summary>
    readonly PushButton _start = new("Off you go", Tone.Gold, "map")
    {
        Height = 80,
        Anchor = Anchor.Fill,
        Keys = Shortcuts.Confirm,
        Label = { Style = Style.Button.At(30) },
    };

    readonly PushButton _decline = new("Not now") { Width = 210, Height = 80 };

    /// <summary>
    /// The fixed width of the caption lines up the values of all facts.
    /// </summary>
    static Row Fact(string caption, Element value) =>
        new() { Height = 42, Children = { new Label(caption, Style.Body.At(23).In(Theme.Muted)) { Width = 130, Margin = new(4, 0, 0, 0) }, value } };
}
