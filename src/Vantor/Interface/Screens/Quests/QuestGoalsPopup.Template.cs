using Vantor.Hero;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Quests;

partial class QuestGoalsPopup
{
    public static readonly Template<QuestGoalsPopup, Backdrop> Template = new("Quest goals", (popup, backdrop) =>
    {
        popup._challengeRows =
            [.. Enumerable.Range(0, CharacterData.MostLiveChallenges).Select(_ => popup._challenges.Create(ProgressChallengeItem.CompactTemplate))];
        popup._window.Close.Keys = [Key.G, .. Shortcuts.Cancel];
        popup._window.Body.Children.Add(popup._task);
        popup._window.Body.Children.Add(popup._challenges);
        backdrop.Layering.Order = CanvasOrder.Pause;
        backdrop.Children.Add(popup._window);
    });

    readonly Window _window = new(WindowSize.Small with { Height = null }, "") { Ribbon = { MaxWidth = 640 } };
    readonly TaskRow _task = new() { Height = 88, Label = { Style = Style.Strong.At(25) } };
    readonly Column _challenges = new() { Spacing = 12, Children = { new Label("Challenges", Style.Heading) } };
    ProgressChallengeItem[] _challengeRows = [];
}
