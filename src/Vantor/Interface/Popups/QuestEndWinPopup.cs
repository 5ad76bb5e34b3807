/*
 * Fills the banner, the task, the difficulty and the picture from the quest, and only then shows
 * the popup. Inside Show the experience bar and PayOutAsync run side by side, and the button is
 * enabled when both are done. Nothing here adds to the hero's possessions: the rewards serve only
 * as numbers to count and fly.
 */
using CorvaneCore.Logging;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;
using Vantor.LevelGenerator;

namespace Vantor.Interface.Popups;

/// <summary>Celebrates a quest that was handed in. The rewards are already the hero's; here they fly to their counters.</summary>
public sealed partial class QuestEndWinPopup : Popup
{
    const string DefaultPlace = "Illustrations/place_square";

    protected override string OpenSound => "quest_done";

    public Task OpenAsync(QuestRecord completedQuest, QuestDifficultyLevelRecord difficultyData, QuestRewards rewards, CancellationToken ct)
    {
        (_window.Banner.Text, _window.Banner.Tint) = (completedQuest.Info.QuestTitle, QuestTweakable.Instance.GetBannerColorForQuest(completedQuest));
        _task.Text = completedQuest.Info.MissionText;
        _task.Icon.Show(QuestTweakable.Instance.GetTaskIconForQuest(completedQuest, allowSpecificItemImages: false));
        _difficulty.Show(difficultyData);
        Illustrate(completedQuest);

        return Show(async open =>
        {
            // The bar may go on filling after this popup has closed.
            await Frame.WhenAll(ExperienceBar.UpdateXpAndLevelAsync(ct), PayOutAsync(rewards, open));
            _continue.IsInteractable = true;
            await _continue.NextClick(open);
        }, ct);
    }

    /// <summary>
    /// An override comes first, even for a special quest. An unknown location and a special quest
    /// without an override both give null, for which Illustrate falls back to the default place.
    /// </summary>
    static string? PlaceOf(QuestRecord quest) => quest switch
    {
        { OverrideLocation.Length: > 0 } => LevelGeneratorTweakable.Instance.GetLocationForId(quest.OverrideLocation)?.DefaultBackground,
        SpecialQuestRecord => null,
        _ => quest.GetIllustration(),
    };

    void Illustrate(QuestRecord quest)
    {
        string figure = quest.Info.ForegroundPrefabName;
        (_window.Illustration.Scene, _window.Illustration.Person) = (PlaceOf(quest) ?? DefaultPlace, Sprites.Figure(figure));
        // Only a dynamic quest shows an item in the corner, and the others pass null.
        _item.Show(quest is DynamicQuestRecord ? Sprites.Illustration(quest.Info.IllustrationSpriteName) : null);
        // An empty name means that the quest has no figure. A name without a picture is logged,
        // and the popup opens all the same.
        if (figure != "" && _window.Illustration.Person is null)
            LogManager.GetLogger<QuestEndWinPopup>().LogError($"Quest {quest.Name} has no foreground ({figure}_Template)");
    }

    async Task PayOutAsync(QuestRewards rewards, CancellationToken token)
    {
        // CountTo doesn't wait for its count, so the three cards start at staggered turns while
        // the flyers are already being sent off.
        _coins.CountTo(rewards.Coins, turn: 2);
        _experience.CountTo(rewards.Xp, turn: 4);
        _trophies.CountTo(rewards.WinTrophies, turn: 6);
        await ResourceFlyerCanvas.FlyAndBlockAllAsync(0.5f, 0.5f, target: null,
            (_coins.FlyerOf(VantorResources.Resource.Coins), rewards.Coins),
            (_trophies.FlyerOf(VantorResources.Resource.Trophies), rewards.WinTrophies),
            (_experience.FlyerOf(VantorResources.Resource.Xp), rewards.Xp));
        // The flight isn't given the token, so a cancellation in the meantime takes effect here,
        // once the flight has ended.
        token.ThrowIfCancellationRequested();
    }
}
