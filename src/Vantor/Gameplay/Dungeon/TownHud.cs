/*
 * Copies the hero's counters into the town's HUD: SetUp fills it as a whole, Refresh repeats only
 * trophies and coins, and the town's bar hands the counter methods to its screens to call while
 * they are open.
 */
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Dungeon.Hud;

namespace Vantor.Gameplay.Dungeon;

/// <summary>Keeps the town's HUD true: coins, trophies, and the badges on the bar.</summary>
sealed class TownHud(DungeonUI ui, CharacterData hero)
{
    bool _hasEnteredTown;

    public void SetUp()
    {
        ui.SetProgressChallengeColor(ProgressChallengeTweakable.Instance.ProgressChallengeCityBackgroundColor);
        ui.InitCoins(hero.Coins, hideUntilFirstChange: false);
        ui.Trophies = hero.Trophies;
        ui.SetNewItemCounter(hero.InventoryNewItemNotificationCounter);
        SetupCanFeedPetsNotification();
        UpdateCounters();
        ExperienceBar.UpdateXpAndLevelInstant();
    }

    public void Refresh()
    {
        (ui.Trophies, ui.Coins) = (hero.Trophies, hero.Coins);
        // The flag lasts as long as this object, so the step is marked by the first Refresh and
        // not by SetUp.
        if (!_hasEnteredTown)
            hero.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.CityEntered);
        _hasEnteredTown = true;
    }

    /// <summary>New items have the first claim on the hero button's badge.</summary>
    public void SetupCanFeedPetsNotification()
    {
        // With 3 new items, say, the pets' food requirements aren't updated either, and the
        // feeding notification stays as it was last set.
        if (hero.InventoryNewItemNotificationCounter != 0)
            return;
        // Comes before the check below, which asks the pets about their requests; one that can be
        // fulfilled is enough.
        PetFoodRequirementsProvider.UpdatePetFoodRequirements(PlayerState.Pets, hero.GetPetFeedingData());
        ui.SetCanFeedPetsNotification(PlayerState.Pets.Any(pet => pet.IsAnyFoodRequestFulfillable(PlayerState.Fishes)));
    }

    public void UpdateMasteriesCounter() => ui.SetMasteriesCounter(hero.UnseenBooks.Count, hero.GetUnseenClaimableBooks().Count);

    public void UpdateCounters()
    {
        ui.UpdateQuestCounters();
        UpdateMasteriesCounter();
    }
}
