/*
 * Names the events that AnalyticsSender hands to SendEvent along with their properties. A member's
 * spelling is part of the data, so renaming one separates an event from what was reported under
 * its old name.
 */
namespace Vantor.Tessary;

/// <summary>The gameplay events, spelt as they are sent.</summary>
public enum AnalyticsEventName
{
    SessionStart, DungeonStart, DungeonEnd, ItemPurchase, BookPurchase, ProgressChallengeStart, ProgressChallengeEnd, EncounterTriggered,
    GoldAmountChanged, TrophyAmountChanged, XpAmountChanged, MasteryPointsAmountChanged, EnemyEncounterResolved, ReviveTokenAmountChanged,
    QuestSpeedupTokenAmountChanged, ShopRefreshTokenAmountChanged, DungeonEscapeTokenAmountChanged, SkillRerollTokenAmountChanged,
    QuestStart, QuestEnd, DungeonGenerationFailed, TutorialFunnelSteps, TutorialFunnelComplete, PetInteraction, FishingAttempt,
    FishingSummary, FishAmountChanged, BaitAmountChanged, UiInteraction,
}
