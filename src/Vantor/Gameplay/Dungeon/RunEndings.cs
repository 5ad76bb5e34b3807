using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Models;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Hero.Trades;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Dungeon;

/// <summary>
/// How a run ends by itself: through the portal with everything, by escape without the freed pets, by death with nothing. It can also be
/// abandoned, from the settings.
/// </summary>
/// <param name="run">What follows an ending's booking goes on for as long as this lives.</param>
/// <param name="runCts">Ends every other task of the run.</param>
/// <param name="pets">Those who walk with the hero at the moment.</param>
sealed class RunEndings(
    Component run, CancellationTokenSource runCts, DungeonUI ui, CharacterData hero, PlayerController avatar, Func<PetController?[]> pets)
{
    static readonly Motion Departure = new(0.55f, Ease.In);

    DungeonAttemptStats Stats => hero.CurrentDungeonStats;

    public async Task<bool> OfferExitAsync(DungeonExitEncounter exit, ContainerVisit visit, CancellationToken token)
    {
        hero.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.PortalInteracted);
        using Meanwhile noTask = Meanwhile.Hide(ui.TaskContainer);
        if (await exit.ResolveExitPromptAsync(Stats, hero.CurrentDungeonQuest, token))
            await LeaveWithLootAsync(exit);
        hero.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.KeptExploring);
        visit.ForceTeleportEscape = true;
        return false;
    }

    public async Task WhenEscapeButtonInterruptAsync(RunPass pass, CancellationToken token)
    {
        await ui.WhenEscapeButtonInterruptAsync(pass.Movement, token);
        await LeaveWithLootAsync(portal: null);
    }

    /// <summary>Never returns: it is cancelled with the scene.</summary>
    /// <param name="portal">Null for an escape.</param>
    async Task LeaveWithLootAsync(DungeonExitEncounter? portal)
    {
        // First of all, or a fight that a spell has started would drop loot that nobody collects.
        runCts.Cancel();
        bool isWon = portal is not null;
        QuestRecord? quest = hero.CurrentDungeonQuest;
        var (_, items, books, _) = hero.CollectAllLootFromCurrentQuest(PlayerState.Items, isWon ? PlayerState.Pets : null);
        hero.FinishDungeon(isWon ? QuestResult.Succeeded : QuestResult.Escaped, isWon ? "Win" : "EscapeWithLoot");
        await DepartAsync();
        Task summing = portal?.ResolveAsync(hero, items, books, PlayerState.Items, quest, run.Token)
            ?? Prefabs.Instance.DungeonSummaryPopup.ShowAsync(summary =>
                summary.OpenAsync(hero, items, books, PlayerState.Items, quest, success: false, run.Token));
        await summing.SurviveAsync(run);
        await ReturnToTownAsync();
    }

    /// <summary>The hero and his pets go up in light.</summary>
    async Task DepartAsync()
    {
        ui.Object.IsActive = false;   // the run is booked, so nobody may abandon it now
        run.Object.Spawn(Effects.Teleport, avatar.Position);
        AvatarController?[] party = [avatar, .. pets()];
        await Frame.WhenAll([.. party.Where(member => member != null).Select(member => member!.Visual.ScaleTo(0.01f, Departure, run.Token))]);
    }

    /// <summary>Returns only if the player pays for a revival.</summary>
    public async Task DieAsync(CancellationToken token)
    {
        SceneObject overlay = ui.ScreenEffectOverlay.Object;
        SceneObject overlayHome = overlay.Parent!;
        int overlayPlace = overlayHome.Children.IndexOf(overlay);
        run.Object.Children.Add(overlay);
        using Meanwhile noHud = Meanwhile.Hide(ui.Object);
        avatar.Die();
        await Frame.Delay(PlayerTweakable.Instance.DeathAnimationDuration, token);
        if (await Prefabs.Instance.QuestEndLosePopup.ShowAsync(popup => popup.OpenAsync(hero, token)) == QuestEndLosePopup.Result.Giveup)
            await GiveUpAsync();

        hero.Revive();
        avatar.Idle();
        avatar.Object.Create(Effects.Heal);
        overlayHome.Children.Add(overlay);
        overlayHome.Children.Move(overlay, overlayPlace);
    }

    /// <summary>Never returns: it is cancelled with the scene.</summary>
    async Task GiveUpAsync()
    {
        runCts.Cancel();
        hero.FinishDungeon(QuestResult.Lost, "PlayerDeath");
        await ui.ScreenEffectOverlay.DefeatAnimationAsync(run.Token);
        ui.ScreenEffectOverlay.PlayTapToContinue();
        await UiUtils.WaitForInput(run.Token);
        await ReturnToTownAsync();
    }

    async Task ReturnToTownAsync()
    {
        run.Game.Scenes.LoadBehindPicture(DungeonMain.TownScene).Drop();
        await Frame.Until(() => false, run.Token);
    }
}
