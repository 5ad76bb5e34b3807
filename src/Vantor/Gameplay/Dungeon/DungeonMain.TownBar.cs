using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Popups;

namespace Vantor.Gameplay.Dungeon;

/// <summary>The town's bar: its screens are tabs, and one stays open until another is chosen.</summary>
partial class DungeonMain
{
    /// <summary>Chosen while the hero was busy, as when he steps back from a shop. It opens in the next pass.</summary>
    BottomBar.Selection? _wantedTab;

    BottomBar Bar => _ui.CityBottomBar!;

    /// <summary>Ends when the player is back on the town tab.</summary>
    async Task WhenButtonInterruptCityAsync(RunPass pass, CancellationToken token)
    {
        do
        {
            Task<QuestEncounter?> tab = null!;
            await Frame.WhenAny(
                token,
                cycle => tab = ShowTabAsync(pass, cycle),
                cycle => ChooseTabAsync(pass, cycle),
                cycle => Bar.AnimateBarAsync(_ui, _playerController, cycle));

            // A tab gives the HUD back when it has closed, which must come before the next one takes it.
            // That is a frame at least, so one that ends at once can't freeze the game by opening again and again.
            await Frame.Until(() => tab.IsCompleted, token);
            if (tab is { IsCompletedSuccessfully: true, Result: { } giver })
                await ClaimAtAsync(giver, token);
        }
        while (Bar.CurrentSelection != BottomBar.Selection.Town);
    }

    async Task ChooseTabAsync(RunPass pass, CancellationToken token)
    {
        BottomBar.Selection tab = _wantedTab ??= await Bar.PollButtonsAsync(token);
        while (!pass.TakeOver(Interrupt.TownBar))
            await Frame.Next(token);
        _wantedTab = null;

        // The tab opens while the highlight is still on its way.
        Bar.AnimateChangeHighlightedButtonAsync(tab, Bar.Token).Drop(Bar);
    }

    /// <summary>Returns the quest giver whom the player wants to go to, if any.</summary>
    async Task<QuestEncounter?> ShowTabAsync(RunPass pass, CancellationToken token)
    {
        BottomBar.Selection tab = Bar.CurrentSelection;
        if (tab == BottomBar.Selection.Town || !pass.TakeOver(Interrupt.TownBar))
            await Frame.Until(() => false, token);
        using Meanwhile noMap = Meanwhile.Hide(_ui.MapButton), noLevel = Meanwhile.Hide(_ui.Background);
        using Meanwhile noSettings = Meanwhile.Hide(_ui.SettingsButtonContainer);
        if (tab == BottomBar.Selection.Quests)
            return await ShowQuestLogAsync(token);
        if (tab == BottomBar.Selection.Hero)
            await ShowHeroAsync(token);
        else
            await Prefabs.Instance.MasteryPopup.ShowTabAsync(screen => screen.OpenAsync(_characterData, UpdateMasteriesCounter, token));
        return null;
    }

    async Task ShowHeroAsync(CancellationToken token)
    {
        _characterData.InventoryNewItemNotificationCounter = 0;
        _ui.SetNewItemCounter(0);
        using Meanwhile newPet = new(ReplaceChangedPet);
        await Prefabs.Instance.HeroPopup.ShowTabAsync(screen =>
            screen.OpenAsync(_characterData, PlayerState.Items, PlayerState.Pets, PlayerState.Fishes, PlayerState.Baits, token));
    }

    void ReplaceChangedPet()
    {
        if (IsDestroyed || ReferenceEquals(_characterData.Pet, _petController.OrNull?.Pet))
            return;
        _petController.OrNull?.Object.Destroy();
        _petController = null;
        InstantiatePetIfEquipped();
    }

    async Task<QuestEncounter?> ShowQuestLogAsync(CancellationToken token)
    {
        try
        {
            return await Prefabs.Instance.QuestLogPopup.ShowTabAsync(log =>
                log.OpenAsync(_characterData, UpdateAfterTrophyGain, UpdateCounters, token));
        }
        finally
        {
            // A quest that was entered from the log has taken the town away.
            if (!IsDestroyed)
                UpdateAfterTrophyGain();
        }
    }

    /// <summary>Brings the hero face to face with a quest giver, and lets them talk.</summary>
    async Task ClaimAtAsync(QuestEncounter giver, CancellationToken token)
    {
        QuestTweakable tuning = QuestTweakable.Instance;
        SceneObject character = giver.NpcCharacterNode ?? giver.Object;
        Bar.SetHighlightedButtonInstant(BottomBar.Selection.Town);
        Vector3 front = character.Position + (character.Forward * tuning.TeleportToClaimNpcQuestTargetDistance);
        using (Meanwhile.Hide(Bar.Object))
            await Teleport(front, -character.Forward, tuning.TeleportExtraPostDelayWhenClaimingNpcQuest);
        EncounterContainer container = giver.Object.FindAbove<EncounterContainer>()!;
        var visit = new ContainerVisit(container, TriggerOnEntry.BecausePlayerAction, stopHero: () => { }, _playerController.Position);
        await ResolveEncounterContainerAsync(visit, isCalledAway: () => false, token);
    }
}
