using Vantor.Hero.Quests;
using Vantor.Hero.Saving;
using static Vantor.GameData.MasteryType;

namespace Vantor.Hero;

// All that the save holds of the hero, in the order and under the names that it has there: a renamed member is a lost value.
// Points in time are Unix seconds.
partial class CharacterData
{
    /// <summary>The quest of a run that was entered and not finished; otherwise empty.</summary>
    [Saved("unfinishedLevelName")] string _unfinishedLevelName = "";

    [Saved] public int CurrentDungeonRandomSeed { get; set; }
    [Saved] public int BaseHealth { get; private set; }
    [Saved] public int BaseMana { get; private set; }

    // The levels that were learned; 0 is none.
    [Saved] public int SwordMastery { get => _learned[Sword]; private set => _learned[Sword] = value; }
    [Saved] public int BowMastery { get => _learned[Bow]; private set => _learned[Bow] = value; }
    [Saved] public int StaffMastery { get => _learned[Staff]; private set => _learned[Staff] = value; }
    [Saved] public int FireballMastery { get => _learned[Fireball]; private set => _learned[Fireball] = value; }
    [Saved] public int HealMastery { get => _learned[Heal]; private set => _learned[Heal] = value; }
    [Saved] public int LightningMastery { get => _learned[Lightning]; private set => _learned[Lightning] = value; }
    [Saved] public int InvisibilityMastery { get => _learned[Invisibility]; private set => _learned[Invisibility] = value; }
    [Saved] public int LockPickMastery { get => _learned[Lockpick]; private set => _learned[Lockpick] = value; }
    [Saved] public int BashMastery { get => _learned[Bash]; private set => _learned[Bash] = value; }
    [Saved] public int ToxicologyMastery { get => _learned[Toxicology]; private set => _learned[Toxicology] = value; }

    // The highest levels whose books were found or bought.
    [Saved] public int SwordMasteryDiscovered { get => _found[Sword]; private set => _found[Sword] = value; }
    [Saved] public int BowMasteryDiscovered { get => _found[Bow]; private set => _found[Bow] = value; }
    [Saved] public int StaffMasteryDiscovered { get => _found[Staff]; private set => _found[Staff] = value; }
    [Saved] public int FireballMasteryDiscovered { get => _found[Fireball]; private set => _found[Fireball] = value; }
    [Saved] public int HealMasteryDiscovered { get => _found[Heal]; private set => _found[Heal] = value; }
    [Saved] public int LightningMasteryDiscovered { get => _found[Lightning]; private set => _found[Lightning] = value; }
    [Saved] public int InvisibilityMasteryDiscovered { get => _found[Invisibility]; private set => _found[Invisibility] = value; }
    [Saved] public int LockPickMasteryDiscovered { get => _found[Lockpick]; private set => _found[Lockpick] = value; }
    [Saved] public int BashMasteryDiscovered { get => _found[Bash]; private set => _found[Bash] = value; }
    [Saved] public int ToxicologyMasteryDiscovered { get => _found[Toxicology]; private set => _found[Toxicology] = value; }

    [Saved] public int WeaponMasteryPoints { get; private set; }
    [Saved] public int SpellMasteryPoints { get; private set; }
    [Saved] public int SkillPoints { get; private set; }
    [Saved] public int Coins { get; private set; }

    [Saved] public int Avatar { get; private set; }
    [Saved] public bool IsAvatarSelected { get; private set; }
    [Saved] public bool FirstLaunchCompleted { get; private set; }
    [Saved] public int SessionCount { get; private set; }
    [Saved] public int DungeonAttemptCount { get; private set; }
    [Saved] public int DungeonsCompleted { get; private set; }
    [Saved] public int ToxicologySkillChecksDoneCount { get; set; }
    [Saved] public int LockPickSkillChecksDoneCount { get; set; }
    [Saved] public int ForceDoorSkillChecksDoneCount { get; set; }

    /// <summary>A bit for each <see cref="TutorialInstructionStep"/>.</summary>
    [Saved] public int TutorialStepsDone { get; set; }
    [Saved] public bool TutorialCompleted { get; set; }

    /// <summary>A bit for each <see cref="NewPlayerFunnelStep"/>.</summary>
    [Saved] public int NewPlayerFunnelStepsDone { get; set; }
    [Saved] public bool NewPlayerFunnelCompleted { get; set; }
    [Saved] bool _xpTooltipSeen;
    [Saved] bool _xpPetTooltipSeen;

    /// <summary>The game was paused during the present stay in the town or a dungeon.</summary>
    [Saved("currentSceneWasPaused")] public bool CurrentSceneWasPaused { get; set; }
    [Saved] public long TimeSpentInGameMillis { get; set; }

    [Saved] public int Trophies { get; private set; }
    [Saved] public int XpWithinLevel { get; private set; }
    [Saved] public int XpLevel { get; private set; } = 1;

    /// <summary>The hero's level when the equipment shop last restocked; 0 before it first did.</summary>
    [Saved] public int LastShopItemRollPowerLevel { get; private set; }
    [Saved] public long LastShopItemRollTime { get => _equipmentShop.RollTime; private set => _equipmentShop.RollTime = value; }
    [Saved] public long LastBaitShopItemRollTime { get => _baitShop.RollTime; private set => _baitShop.RollTime = value; }
    [Saved] public long LastPetFoodShopItemRollTime { get => _petFoodShop.RollTime; private set => _petFoodShop.RollTime = value; }
    [Saved] public long LastPetFeedingRollTime { get => _feeding.RollTime; private set => _feeding.RollTime = value; }

    [Saved] public int ReviveTokens { get; private set; }
    [Saved] public int QuestSpeedupTokens { get; private set; }
    [Saved] public int ShopRefreshTokens { get; private set; }
    [Saved] public int DungeonEscapeTokens { get; private set; }
    [Saved] public int SkillRerollTokens { get; private set; }

    // A bit for each slot that is sold.
    [Saved] public int ItemsPurchasedFromShopSinceLastRoll { get => _equipmentShop.SoldSlots; private set => _equipmentShop.SoldSlots = value; }
    [Saved] public int ItemsPurchasedFromBaitShopSinceLastRoll { get => _baitShop.SoldSlots; private set => _baitShop.SoldSlots = value; }
    [Saved] public int ItemsPurchasedFromPetFoodShopSinceLastRoll { get => _petFoodShop.SoldSlots; private set => _petFoodShop.SoldSlots = value; }

    [Saved] public int ShopRollsCount { get; private set; }
    [Saved] public bool IsPredefinedShopItemsAllowed { get; private set; }
    [Saved] public bool IsInventoryUnlocked { get; set; }
    [Saved] public bool IsSkillRerollUnlocked { get; set; }

    /// <summary>When the wait for the next generated quest began.</summary>
    [Saved] public long QuestSlotTimeStamp { get => _questSlots.TimeStamp; private set => _questSlots.TimeStamp = value; }

    /// <summary>The slots that trophies have unlocked. Losing trophies locks none again.</summary>
    [Saved] public int QuestSlotAvailableCount { get => _questSlots.AvailableCount; private set => _questSlots.AvailableCount = value; }
    [Saved] public int QuestSlotClaimedCount { get => _questSlots.ClaimedCount; private set => _questSlots.ClaimedCount = value; }

    /// <summary>Gets a quest's name every time it is handed in, where <see cref="CompletedQuests"/> has each once.</summary>
    [Saved("newCompletedQuests")] public List<string> NewCompletedQuests { get; private set; } = [];

    /// <summary>The quest log, oldest first.</summary>
    [Saved] public List<QuestProgress> ActiveQuests { get; private set; } = [];
    [Saved] public List<string> CompletedQuests { get; private set; } = [];
    [Saved] public List<string> CompletedStoryEncounters { get; private set; } = [];
    [Saved] public List<string> UnlockedPersistedTeleportWaypoints { get; private set; } = [];

    /// <summary>The live challenges in their saved form, renewed after each change.</summary>
    [Saved("activeTrackers")] public List<ProgressTrackerState> ActiveTrackers { get; private set; } = [];
    [Saved("_claimedTrackers")] List<int> ClaimedTrackers { get; set; } = [];
}
