using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Models;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Popups;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Dungeon;

/// <summary>The three ways a run ends: through the portal with everything, by escape without the freed pets, by death with nothing.</summary>
partial class DungeonMain
{
    /// <summary>The scene that every run ends in.</summary>
    public const string TownScene = "City";

    static readonly Motion Departure = new(0.55f, Ease.In);

    async Task<bool> OfferExitAsync(DungeonExitEncounter exit, ContainerVisit visit, CancellationToken token)
    {
        _characterData.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.PortalInteracted);
        using Meanwhile noTask = Meanwhile.Hide(_ui.TaskContainer);
        if (await exit.ResolveExitPromptAsync(Stats, Quest, token))
            await LeaveWithLootAsync(exit);
        _characterData.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.KeptExploring);
        visit.ForceTeleportEscape = true;
        return false;
    }

    async Task WhenEscapeButtonInterruptAsync(RunPass pass, CancellationToken token)
    {
        await _ui.WhenEscapeButtonInterruptAsync(pass.Movement, token);
        await LeaveWithLootAsync(portal: null);
    }

    /// <summary>Never returns: it is cancelled with the scene.</summary>
    /// <param name="portal">Null for an escape.</param>
    async Task LeaveWithLootAsync(DungeonExitEncounter? portal)
    {
        // First of all, or a fight that a spell has started would drop loot that nobody collects.
        _dungeonCts.Cancel();
        bool isWon = portal is not null;
        QuestRecord? quest = Quest;
        var (_, items, books, _) = _characterData.CollectAllLootFromCurrentQuest(PlayerState.Items, isWon ? PlayerState.Pets : null);
        _characterData.FinishDungeon(isWon ? QuestResult.Succeeded : QuestResult.Escaped, isWon ? "Win" : "EscapeWithLoot");
        await DepartAsync();
        await SurviveAsync(portal?.ResolveAsync(_characterData, items, books, PlayerState.Items, quest, Token)
            ?? Prefabs.Instance.DungeonSummaryPopup.ShowAsync(summary =>
                summary.OpenAsync(_characterData, items, books, PlayerState.Items, quest, success: false, Token)));
        await ReturnToTownAsync();
    }

    /// <summary>The hero and his pets go up in light.</summary>
    async Task DepartAsync()
    {
        _ui.Object.IsActive = false;   // the run is booked, so nobody may abandon it now
        Object.Spawn(Effects.Teleport, _playerController.Position);
        AvatarController?[] party = [_playerController, _petController, _savedPetController];
        await Frame.WhenAll([.. party.Where(member => member != null).Select(member => member!.Visual.ScaleTo(0.01f, Departure, Token))]);
    }

    /// <summary>Returns only if the player pays for a revival.</summary>
    async Task DieAsync(CancellationToken token)
    {
        SceneObject overlay = _ui.ScreenEffectOverlay.Object;
        SceneObject overlayHome = overlay.Parent!;
        int overlayPlace = overlayHome.Children.IndexOf(overlay);
        Object.Children.Add(overlay);
        using Meanwhile noHud = Meanwhile.Hide(_ui.Object);
        _playerController.Die();
        await Frame.Delay(PlayerTweakable.Instance.DeathAnimationDuration, token);
        if (await Prefabs.Instance.QuestEndLosePopup.ShowAsync(popup => popup.OpenAsync(_characterData, token)) == QuestEndLosePopup.Result.Giveup)
            await GiveUpAsync();

        _characterData.AddHealth(_characterData.GetCombatSpec(isPetAlive: true).MaxHealth);
        _characterData.AddReviveTokens(-1, "RevivedInLevel");
        Stats.ReviveTokensUsed++;
        _playerController.Idle();
        _playerController.Object.Create(Effects.Heal);
        overlayHome.Children.Add(overlay);
        overlayHome.Children.Move(overlay, overlayPlace);
    }

    /// <summary>Never returns: it is cancelled with the scene.</summary>
    async Task GiveUpAsync()
    {
        _dungeonCts.Cancel();
        _characterData.FinishDungeon(QuestResult.Lost, "PlayerDeath");
        await _ui.ScreenEffectOverlay.DefeatAnimationAsync(Token);
        _ui.ScreenEffectOverlay.PlayTapToContinue();
        await UiUtils.WaitForInput(Token);
        await ReturnToTownAsync();
    }

    async Task ReturnToTownAsync()
    {
        Game.Scenes.LoadBehindPicture(TownScene).Drop();
        await Frame.Until(() => false, Token);
    }
}
