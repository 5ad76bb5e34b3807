using Vantor.Audio;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero.Quests;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Screens.Quests;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>The popups of the HUD's own buttons: quest goals, backpack and settings. The world stands still while one is open.</summary>
partial class DungeonUI
{
    bool _dungeonEscaped;

    public string LevelName { private get; set; } = "";

    /// <summary>False during a fight.</summary>
    public bool IsDungeonEscapeAllowed { get; set; } = true;

    /// <summary>Ends when the player has paid for an escape in the settings, and stops the hero.</summary>
    public async Task WhenEscapeButtonInterruptAsync(CancellationTokenSource movementCts, CancellationToken token)
    {
        await Frame.Until(() => _dungeonEscaped, token);
        movementCts.Cancel();
    }

    async Task ServePopupsAsync(CancellationToken token)
    {
        Func<CancellationToken, Task>[] popups = [ShowGoalsAsync, ShowBackpackAsync, ShowSettingsAsync];
        while (true)
        {
            int chosen = await Frame.WhenAny(token, _questGoalButton.NextClick, _backpackButton.NextClick, _settingsButton.NextClick);

            // A popup that breaks is logged, and the buttons go on working.
            Task open = PauseForAsync(popups[chosen], token);
            open.Drop(this);
            await Frame.Until(() => open.IsCompleted, token);
        }
    }

    async Task PauseForAsync(Func<CancellationToken, Task> popup, CancellationToken token)
    {
        using IDisposable pause = Time.Pause();
        using var deaf = Meanwhile.Set(isOpen => _canvases.ForEach(canvas => canvas.TakesInput = !isOpen));
        await popup(token);
    }

    async Task ShowGoalsAsync(CancellationToken token)
    {
        _hero.CurrentDungeonStats.QuestGoalPopupOpenedCount++;
        VantorAudio.HandleAudioEvent(VantorAudio.EventQuestGoalOpened);
        await QuestGoalsPopup.Template.ShowAsync(popup => popup.OpenAsync(_hero, TaskIcon.Image, TaskLabel.Text, token));
        VantorAudio.HandleAudioEvent(VantorAudio.EventQuestGoalClosed);
    }

    async Task ShowBackpackAsync(CancellationToken token)
    {
        _seenLootCount = _hero.CurrentDungeonStats.CombinedLootCount;
        UpdateBackpackInfo(_seenLootCount);
        _hero.CurrentDungeonStats.BackpackOpenedCount++;
        VantorAudio.HandleAudioEvent(VantorAudio.EventBackpackOpened);
        await BackpackPopup.Template.ShowAsync(popup => popup.OpenAsync(_hero, CollectedItems, token));
        VantorAudio.HandleAudioEvent(VantorAudio.EventBackpackClosed);
    }

    async Task ShowSettingsAsync(CancellationToken token)
    {
        Canvas ground = Background.Canvas!;   // has no looks, and whoever closes the settings may walk on at once
        using var unseen = Meanwhile.Set(isOpen => _canvases.ForEach(canvas => canvas.IsVisible = !isOpen || canvas == ground));
        SettingsPopup.Result result =
            await SettingsPopup.Template.ShowAsync(popup => popup.OpenAsync(_hero, LevelName, IsDungeonEscapeAllowed, token));
        _dungeonEscaped |= result is SettingsPopup.Result.DungeonEscaped;
        if (result is SettingsPopup.Result.DungeonAbandoned)
        {
            _hero.FinishDungeon(QuestResult.Abandoned, "Escaped");
            await Game.Scenes.LoadBehindPicture(DungeonMain.TownScene);
        }
    }
}
