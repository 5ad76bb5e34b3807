/*
 * Rearranges a story window into the victory screen and lays it over a pulsing golden halo. The
 * heading, the task, the three reward cards and the button all go where a story would have its
 * choices. The fields start without content of the quest, which OpenAsync supplies.
 */
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Quests;

namespace Vantor.Interface.Popups;

partial class QuestEndWinPopup
{
    public static readonly Template<QuestEndWinPopup, Backdrop> Template = new("Victory", (popup, backdrop) =>
    {
        // Words is switched off and Choices grows, because Choices carries the whole content here.
        StoryWindow window = popup._window;
        (window.Words.IsActive, window.Choices.Grow) = (false, 1);
        window.Illustration.Children.Add(popup._item);
        Array.ForEach<Element>(
        [
            new Label("Quest complete!", Style.Title.At(46).In(Theme.Gold)) { TextAlign = Align.Centre },
            popup._task,
            new Row { Grow = 1, Gather = Align.Centre, Spacing = Theme.Gap, Children = { popup._coins, popup._experience, popup._trophies } },
            popup._continue,
        ], window.Choices.Children.Add);
        popup._task.End.Children.Add(popup._difficulty);
        // Children.Add has put the tag last, so it is moved to the front of whatever the row
        // already has at its end.
        popup._task.End.Children.Move(popup._difficulty, 0);

        backdrop.Children.Add(new Panel { Anchor = Anchor.Centre, Children = { new Halo(Theme.Gold.WithAlpha(0.55f), 1900).Pulsing() } });
        backdrop.Children.Add(window);
    });

    readonly StoryWindow _window = new();
    readonly Icon _item = new(null, 190) { Anchor = Anchor.BottomRight, Margin = new(0, 0, -30, -30) };
    readonly TaskRow _task = new() { IsDone = true, Progress = { IsActive = false } };
    readonly DifficultyTag _difficulty = new();
    readonly RewardCard _coins = new("coin", "Coins", Theme.Gold) { Grow = 1, Height = 236 };
    readonly RewardCard _experience = new("experience", "Experience", Theme.Experience) { Grow = 1, Height = 236 };
    readonly RewardCard _trophies = new("trophy", "Trophies", Theme.Gold, "Trophy") { Grow = 1, Height = 236 };
    /// <summary>
    /// Disabled until OpenAsync has seen the payout through, so that an early click or key doesn't
    /// cut it short.
    /// </summary>
    readonly PushButton _continue = new("Continue", Tone.Gold) { Height = 80, IsInteractable = false, Keys = Shortcuts.GoOn };
}
