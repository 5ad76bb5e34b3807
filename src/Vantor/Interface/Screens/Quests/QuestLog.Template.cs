/*
 * Builds the log's window once: the scrolling list of quests and slots beside the column of
 * challenges. The fields create the fixed parts, and Template then joins them and creates the
 * challenge rows, before UpdateUI fills them all.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Quests;

partial class QuestLog
{
    public static readonly Template<QuestLog, Backdrop> Template = new("Quest log", (log, backdrop) =>
    {
        (backdrop.Layering.Order, backdrop.Layering.IsModal) = (CanvasOrder.TownTabs, false);
        // Quest rows are missing here because AddQuestRow adds them on demand. This order is
        // provisional, as UpdateUI moves every row to its place.
        Array.ForEach<Element>([log._prompt, log._speedup, .. log._slots], log._list.Items.Children.Add);

        var challenges = new Column { Grow = 1, Anchor = Anchor.Fill, Spacing = 20, Children = { new Label("Challenges", Style.Heading) } };
        log._challengeRows =
            [.. Enumerable.Range(0, CharacterData.MostLiveChallenges).Select(_ => challenges.Create(ProgressChallengeItem.Template))];
        log._window.Body.Children.Add(new Row { Grow = 1, Spacing = 28, Children = { log._list, challenges } });
        backdrop.Children.Add(log._window);
    });

    readonly Window _window = new(WindowSize.Large, "Quests", canClose: false);
    readonly ScrollList _list = new() { Width = 1000, Anchor = Anchor.Fill };
    readonly QuestSpeedupItem _speedup = new();
    /// <summary>
    /// One slot per trophy requirement, which keeps the index of a visible locked slot within the
    /// requirements.
    /// </summary>
    readonly QuestSlot[] _slots = [.. QuestTweakable.Instance.NewQuestSlotTrophyRequirements.Select(_ => new QuestSlot())];

    readonly NoticeRow _prompt = new("talk", Prose.QuestInTown.Text)
    {
        Name = "Prompt",
        IsActive = false,
        Image = "panels/card_selected",
    };

    ProgressChallengeItem[] _challengeRows = [];
}
