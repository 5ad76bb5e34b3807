/*
 * Prepares the pages of the hero screen and then turns between them until it is cancelled.
 * OpenAsync first settles which tabs are active, configures the pages behind them and hands each a
 * callback that renews the badges. TurnPagesAsync then loops: it opens the page saved in the
 * hero's data, waits for a click on a tab and saves that tab's index, so the next opening returns
 * to the same page.
 */
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>The town's tab for all that the hero owns, on three pages: equipment, pets, and tokens, fish and baits.</summary>
public sealed partial class HeroPopup : Popup
{
    /// <summary>Stays open until it is cancelled.</summary>
    public Task OpenAsync(CharacterData characterData, ItemBag items, Menagerie pets, FishStock fishes, BaitStock baits, CancellationToken ct)
    {
        // Done before the badges and pages ask which fish the pets want.
        PetFoodRequirementsProvider.UpdatePetFoodRequirements(pets, characterData.GetPetFeedingData());
        characterData.IsInventoryUnlocked |= characterData.HasTokens || fishes.Values.Concat(baits.Values).Any(count => count > 0);
        (PetsTab.IsActive, InventoryTab.IsActive) = (pets.Count > 0, characterData.IsInventoryUnlocked);

        _characterPanel.Configure(characterData, items, UpdateBadges);
        if (PetsTab.IsActive)
            _petsPanel.Configure(characterData, pets, fishes, UpdateBadges);
        if (InventoryTab.IsActive)
            _inventoryPanel.Configure(characterData, fishes, pets, baits, UpdateBadges);
        UpdateBadges();
        return Show(open => TurnPagesAsync(characterData, open), ct);

        // Counts afresh from the hero, the pets and the stock at each call, so a page need only
        // report that something changed.
        void UpdateBadges()
        {
            CharacterTab.HasNews = characterData.UnseenLootItems.Count > 0;
            PetsTab.HasNews = characterData.UnseenPets.Count > 0 || pets.Any(pet => pet.IsAnyFoodRequestFulfillable(fishes));
        }
    }

    async Task TurnPagesAsync(CharacterData hero, CancellationToken token)
    {
        while (true)
        {
            // An index outside 0 to 2 finds no tab and throws.
            HeroTab open = Tabs.ElementAtOrDefault(hero.LastHeroPopupPanelIndex) ?? throw new InvalidOperationException("No panel selected");
            Array.ForEach(Tabs, tab => tab.SetOpen(tab == open));
            _window.Title = open.Title;
            open.Panel.Opacity = 0;
            open.Panel.FadeTo(1, Theme.Darken).Drop();

            // Each page gets its own token, which ends on the next click or with the whole popup,
            // whichever comes first.
            using var shown = CancellationTokenSource.CreateLinkedTokenSource(token);
            open.Panel.Activate(shown.Token);
            // Yields the position of the clicked tab among these arguments, so they must stand in
            // the same order as Tabs: a click on the third gives 2.
            hero.LastHeroPopupPanelIndex = await Frame.WhenAny(token, CharacterTab.NextClick, PetsTab.NextClick, InventoryTab.NextClick);
            shown.Cancel();
        }
    }
}
