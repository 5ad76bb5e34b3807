/*
 * Fills the HUD once at the start and passes on the hero's changing values afterwards. SetUpHud
 * does what both kinds of scene share, then hands over to TownHud if there is one, or else to
 * SetUpDungeonHud. RefreshDungeonHud copies health, mana, buffs and loot, and keeps the run's
 * lowest health on the way.
 */
using Vantor.Combat;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Fights;

namespace Vantor.Gameplay.Dungeon;

/// <summary>What a dungeon's HUD is told, at the start and in every frame. The town has its <see cref="TownHud"/>.</summary>
partial class DungeonMain
{
    void SetUpHud(CombatSpec spec)
    {
        _ui.InitHealthAndMana(spec.MaxHealth, spec.MaxMana, _characterData.ManaIsAvailable());
        _ui.CollectedItems = _collectedItems;
        if (_townHud is null)
            SetUpDungeonHud();
        else
            _townHud.SetUp();
    }

    void SetUpDungeonHud()
    {
        // Both start from the health he brings along, as the refresh can only lower the minimum;
        // starting at 0 would keep it there.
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
        // Hidden with or without a pet; the sprite, progress and uses are set beforehand, so it is
        // ready whenever it is shown.
        _ui.PetButton.Object.IsActive = false;
    }

    void RefreshDungeonHud()
    {
        (_ui.Health, _ui.Mana) = (_characterData.Health, _characterData.Mana);
        _ui.DamageBuff = Stats.DamageBuff;
        // The pet's bonus is added to the run's own: 10 from the run and 5 from the pet show as
        // 15. Without a pet it adds 0.
        _ui.AttackSpeedBuff = Stats.AttackSpeedBuff + (_petController.OrNull?.AttackSpeedBonusPercents ?? 0);
        _ui.UpdateBackpackInfo(Stats.CombinedLootCount);
        // Healing doesn't raise it: health of 100, 60, then 90 leaves 60.
        Stats.LowestHealthDuringLevel = Math.Min(Stats.LowestHealthDuringLevel, _characterData.Health);
    }
}
