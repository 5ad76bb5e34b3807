/*
 * Presents a quest and starts it if the player accepts. OpenAsync fills the window, tells the
 * story with the choices held back, then waits for one of three buttons. Declining or closing ends
 * the popup, while accepting enters the dungeon and keeps the popup open until it is cancelled.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;
using Vantor.LevelGenerator;

namespace Vantor.Interface.Screens.Quests;

/// <summary>All about one quest, and the way into its dungeon.</summary>
public sealed partial class QuestPopup : Popup
{
    protected override string OpenSound => "MapOpen";

    protected override string CloseSound => "MapClose";

    /// <summary>Returns when the player declines. Once the quest is accepted, it ends with the town.</summary>
    public Task OpenAsync(QuestProgress progress, CharacterData characterData, CancellationToken ct)
    {
        characterData.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.QuestMapOpened);
        QuestRecord quest = progress.Record();
        Describe(quest, characterData.GetRewardsForQuest(progress));
        _difficulty.Show(characterData.GetDifficultyDataForQuest(progress));
        _map.Show(quest, characterData.Avatar);

        return Show(async open =>
        {
            await TellAsync(open);
            // Each button carries its answer: true starts the quest, false from either of the
            // others lets Show finish.
            if (await FirstOf(open, (_start.NextClick, true), (_decline.NextClick, false), (_window.Close.NextClick, false)))
                await EnterDungeonAsync(quest, characterData, open);
        }, ct);
    }

    void Describe(QuestRecord quest, QuestRewards rewards)
    {
        (_title.Text, _title.Tint) = (quest.Info.QuestTitle, QuestTweakable.Instance.GetBannerColorForQuest(quest));
        (_story.Text, _task.Text) = (quest.Info.QuestPopupText, quest.Info.MissionText);
        // Allows images of specific items, which the smaller rows of the log rule out.
        _task.Icon.Show(QuestTweakable.Instance.GetTaskIconForQuest(quest, allowSpecificItemImages: true));
        _rewards.Show(rewards.Coins, rewards.Xp, rewards.WinTrophies);
    }

    async Task TellAsync(CancellationToken token)
    {
        // The task and start button vanish, but the two ways out remain visible and merely don't
        // react, until the typewriter is done.
        _task.IsActive = _start.IsActive = _decline.IsInteractable = _window.Close.IsInteractable = false;
        await _story.Get<Typewriter>()!.WriteAsync(token);
        _decline.IsInteractable = _window.Close.IsInteractable = true;
        _task.Reveal();
        _start.Reveal(turn: 1);
    }

    async Task EnterDungeonAsync(QuestRecord quest, CharacterData hero, CancellationToken token)
    {
        // There is no way back from here, so the town bar mustn't offer one.
        (_window.IgnoresPointer, Backdrop.Shade.IsActive, Backdrop.Layering.IsModal) = (true, true, true);
        // The hero enters the quest before its scene is generated or loaded.
        hero.EnterDungeon(quest);
        if (GeneratedLevelScene.UseLevelGeneratorForQuest(quest))
            GeneratedLevelScene.SpawnGeneratedLevel(quest);
        else
            Game.Scenes.Load(quest.SceneName).Drop();
        // The condition never holds, so this waits for cancellation. Returning would close the
        // popup and bring back the log while the scene is changing.
        await Frame.Until(() => false, token);
    }
}
