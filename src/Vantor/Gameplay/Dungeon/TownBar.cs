using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;

namespace Vantor.Gameplay.Dungeon;

/// <summary>The town's bar: its screens are tabs, and one stays open until another is chosen.</summary>
sealed class TownBar(DungeonUI ui, TownHud hud, CharacterData hero, PlayerController avatar)
{
    /// <summary>Chosen while the hero was busy, as when he steps back from a shop. It opens in the next pass.</summary>
    BottomBar.Selection? _wantedTab;

    /// <summary>The hero's screen has closed, on which another pet may have been chosen.</summary>
    public required Action OnHeroClosed { get; init; }

    /// <summary>The quest log has changed what the town shows.</summary>
    public required Action OnTrophyGain { get; init; }

    /// <summary>Takes the hero to the quest giver who was chosen in the log.</summary>
    public required Func<QuestEncounter, CancellationToken, Task> ClaimAtAsync { get; init; }

    BottomBar Bar => ui.CityBottomBar!;

    /// <summary>Ends when the player is back on the town tab.</summary>
    public async Task WhenButtonInterruptCityAsync(RunPass pass, CancellationToken token)
    {
        do
        {
            Task<QuestEncounter?> tab = null!;
            await Frame.WhenAny(
                token,
                cycle => tab = ShowTabAsync(pass, cycle),
                cycle => ChooseTabAsync(pass, cycle),
                cycle => Bar.AnimateBarAsync(ui, avatar, cycle));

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
        using Meanwhile noMap = Meanwhile.Hide(ui.MapButton), noLevel = Meanwhile.Hide(ui.Background);
        using Meanwhile noSettings = Meanwhile.Hide(ui.SettingsButtonContainer);
        if (tab == BottomBar.Selection.Quests)
            return await ShowQuestLogAsync(token);
        if (tab == BottomBar.Selection.Hero)
            await ShowHeroAsync(token);
        else
            await Prefabs.Instance.MasteryPopup.ShowTabAsync(screen => screen.OpenAsync(hero, hud.UpdateMasteriesCounter, token));
        return null;
    }

    async Task ShowHeroAsync(CancellationToken token)
    {
        hero.InventoryNewItemNotificationCounter = 0;
        ui.SetNewItemCounter(0);
        using Meanwhile newPet = new(OnHeroClosed);
        await Prefabs.Instance.HeroPopup.ShowTabAsync(screen =>
            screen.OpenAsync(hero, PlayerState.Items, PlayerState.Pets, PlayerState.Fishes, PlayerState.Baits, token));
    }

    async Task<QuestEncounter?> ShowQuestLogAsync(CancellationToken token)
    {
        try
        {
            return await Prefabs.Instance.QuestLogPopup.ShowTabAsync(log =>
                log.OpenAsync(hero, OnTrophyGain, hud.UpdateCounters, token));
        }
        finally
        {
            // A quest that was entered from the log has taken the town away.
            if (!ui.IsDestroyed)
                OnTrophyGain();
        }
    }
}
