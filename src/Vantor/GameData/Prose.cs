namespace Vantor.GameData;

/// <summary>What people say and screens explain. Each is the id of a row in "texts - prose": <c>Prose.BagEmpty.Text</c>.</summary>
public enum Prose
{
    // The start, quests and the end of a run
    WhatsNew,
    QuestInTown,
    QuestSpeedup,
    WayHomeOpen,
    RunWon,
    RunEscaped,
    RunWithoutFinds,
    DefeatCosts,
    DefeatCostsQuest,
    DefeatCostsQuestAndMore,
    DefeatCostsNothing,

    // Shops
    SmithyGreeting,
    SmithySoldOut,
    BookShopGreeting,
    BookShopSoldOut,
    BookShopWaitsForLevel,
    BookShopAllFound,
    BaitShopGreeting,
    BaitShopSoldOut,
    PetShopGreeting,
    PetShopSoldOut,

    // The hero's screen
    BagEmpty,
    BagHint,
    NoFish,
    NoBaits,
    FishHint,
    PetFed,
    PetGrown,

    // Tokens
    ReviveTokenUse,
    SpeedupTokenUse,
    RefreshTokenUse,
    EscapeTokenUse,
    RerollTokenUse,

    // Backpack, challenges and settings
    BackpackNoPet,
    BackpackNoKeys,
    BackpackNoTokens,
    BackpackNoLoot,
    NoMoreChallenges,
    BatterySaverUse,
    JoystickUse,
    EscapeAdvice,
    AbandonCostsQuest,
    EscapeAdviceInFight,
}
