using Vantor.Combat;
using Vantor.Combat.Encounter;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Dungeon.Hud;

namespace Vantor.Gameplay.Dungeon;

/// <summary>What the HUD is told: at the start, in every frame, and when the town's screens have changed something.</summary>
partial class DungeonMain
{
    bool _hasEnteredTown;

    void SetUpHud(CombatSpec spec)
    {
        _ui.InitHealthAndMana(spec.MaxHealth, spec.MaxMana, _characterData.ManaIsAvailable());
        _ui.CollectedItems = _collectedItems;
        if (SceneIsQuestLocation)
            SetUpDungeonHud();
        else
            SetUpTownHud();
    }

    void SetUpDungeonHud()
    {
        Stats.InitialHealth = Stats.LowestHealthDuringLevel = _characterData.Health;
        Stats.EnemyEncountersInLevel = EncountersOf<EnemyEncounter>().Count;
        _ui.SetProgressChallengeColor(ProgressChallengeTweakable.Instance.ProgressChallengeDungeonBackgroundColor);
        _ui.SpellBook!.Initialize(
            _characterData.Mana, _characterData.FireballMastery, _characterData.LightningMastery,
            _characterData.HealMastery, _characterData.InvisibilityMastery);
        _ui.LevelName = Quest?.Info.QuestTitle ?? "";
        _ui.Map.Prepare(_playerController.VisibilityController);
        _ui.SetupTaskDisplay(Quest, _initialEnemyCount);
        UpdateTaskProgressAndEncounters();
        if (_characterData.Pet is { } pet)
        {
            _ui.PetButton.SetSprite(pet.ActivateSprite);
            _ui.PetButton.SetProgress(0);
            _ui.PetButton.SetUsagesLeft(pet.UsageCap);
        }
        _ui.PetButton.Object.IsActive = false;
    }

    void SetUpTownHud()
    {
        _ui.SetProgressChallengeColor(ProgressChallengeTweakable.Instance.ProgressChallengeCityBackgroundColor);
        _ui.InitCoins(_characterData.Coins, hideUntilFirstChange: false);
        _ui.Trophies = _characterData.Trophies;
        _ui.SetNewItemCounter(_characterData.InventoryNewItemNotificationCounter);
        SetupCanFeedPetsNotification();
        UpdateCounters();
        ExperienceBar.UpdateXpAndLevelInstant();
    }

    void RefreshDungeonHud()
    {
        (_ui.Health, _ui.Mana) = (_characterData.Health, _characterData.Mana);
        _ui.DamageBuff = Stats.DamageBuff;
        _ui.AttackSpeedBuff = Stats.AttackSpeedBuff + (_petController.OrNull?.AttackSpeedBonusPercents ?? 0);
        _ui.UpdateBackpackInfo(Stats.CombinedLootCount);
        Stats.LowestHealthDuringLevel = Math.Min(Stats.LowestHealthDuringLevel, _characterData.Health);
    }

    void RefreshTownHud()
    {
        (_ui.Trophies, _ui.Coins) = (_characterData.Trophies, _characterData.Coins);
        if (!_hasEnteredTown)
            _characterData.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.CityEntered);
        _hasEnteredTown = true;
    }

    /// <summary>New items have the first claim on the hero button's badge.</summary>
    void SetupCanFeedPetsNotification()
    {
        if (SceneIsQuestLocation || _characterData.InventoryNewItemNotificationCounter != 0)
            return;
        RenewFoodRequests();
        _ui.SetCanFeedPetsNotification(PlayerState.Pets.Any(pet => pet.IsAnyFoodRequestFulfillable(PlayerState.Fishes)));
    }

    void RenewFoodRequests() => PetFoodRequirementsProvider.UpdatePetFoodRequirements(PlayerState.Pets, _characterData.GetPetFeedingData());

    void UpdateMasteriesCounter() => _ui.SetMasteriesCounter(_characterData.UnseenBooks.Count, _characterData.GetUnseenClaimableBooks().Count);

    /// <summary>The badges stand on the town's bar; a dungeon has none.</summary>
    void UpdateCounters()
    {
        if (SceneIsQuestLocation)
            return;
        _ui.UpdateQuestCounters();
        UpdateMasteriesCounter();
    }

    void UpdateAfterTrophyGain()
    {
        UpdateCounters();
        UpdateEncounterContainers(allowDisabling: false);
    }
}
