/*
 * Holds the distances, quest slot numbers, colours and icons that quests use in town and on
 * screen. Three lookups choose among them: the banner colour goes by the quest's record type, the
 * task icon by its goal, and the difficulty colour by a text key. They treat unknown input
 * differently, since the first throws while the other two fall back to a default.
 */
namespace Vantor.GameData.Tuning;

/// <summary>Quest givers, quest slots, and the colours and icons of quests.</summary>
public sealed record QuestTweakable : ScriptableSingleton<QuestTweakable>
{
    public float ClickToTriggerNpcQuestTouchPositionElevation { get; init; } = 1;
    public Vector2 ClickToTriggerNpcQuestTouchPositionRanges { get; init; } = new(0.5f, 1);
    public float TeleportToClaimNpcQuestTargetDistance { get; init; } = 1.5f;
    public float ClickToTriggerNpcQuestTargetDistance { get; init; } = 1.3f;
    public float TeleportExtraPostDelayWhenClaimingNpcQuest { get; init; } = 1;

    /// <summary>
    /// 120 minutes are two hours.
    /// </summary>
    public int NewQuestSpawnIntervalMinutes { get; init; } = 120;
    public int NewQuestSpawnCount { get; init; } = 1;
    public int NewQuestCountForNewPlayer { get; init; } = 3;

    /// <summary>One count for each quest slot, rising.</summary>
    public int[] NewQuestSlotTrophyRequirements { get; init; } = [20, 25, 30, 35, 40, 45];

    public int NewQuestSlotClaimXpReward { get; init; } = 15;
    public float ClaimQuestSlotAnimationDuration { get; init; } = 0.2f;
    public int MaxLockedStoryQuestsDisplayed { get; init; }

    public Colour StoryQuestBannerColor { get; init; }
    public Colour SideQuestBannerColor { get; init; }
    public Colour SpecialQuestBannerColor { get; init; }

    public string QuestTaskIconPortal { get; init; } = "";
    public string QuestTypeIconKillEnemies { get; init; } = "";
    public string QuestTypeIconKillBoss { get; init; } = "";
    public string QuestTypeIconKillRequiredEnemies { get; init; } = "";
    public string QuestTypeIconFindItems { get; init; } = "";
    public string QuestTypeIconExplore { get; init; } = "";
    public string QuestTypeIconSavePet { get; init; } = "";
    public string QuestClaimableIcon { get; init; } = "";

    public Colour DifficultyColorVeryEasy { get; init; }
    public Colour DifficultyColorEasy { get; init; }
    public Colour DifficultyColorMedium { get; init; }
    public Colour DifficultyColorChallenging { get; init; }
    public Colour DifficultyColorHard { get; init; }
    public Colour DifficultyColorVeryHard { get; init; }
    public Colour DifficultyColorNightmare { get; init; }

    /// <summary>
    /// The record's type decides, not its contents. Quests of the slots share the colour of side
    /// quests, and a new subclass of QuestRecord throws until it gets an arm.
    /// </summary>
    public Colour GetBannerColorForQuest(QuestRecord record) => record switch
    {
        StoryQuestRecord => StoryQuestBannerColor,
        SpecialQuestRecord => SpecialQuestBannerColor,
        SideQuestRecord or DynamicQuestRecord => SideQuestBannerColor,
        _ => throw new NotImplementedException($"Missing color definition for quest type! {record.GetType().Name}"),
    };

    /// <summary>
    /// The first match wins, so the order ranks the goals: a quest that wants 3 items and also has
    /// KillAllEnemies set shows the item, not the fight. IsBossArena counts only once all enemies
    /// must be killed. With allowSpecificItemImages the wanted item's own sprite is loaded, which
    /// may be null, and a quest without any such goal gets the portal; otherwise both cases use
    /// general icons.
    /// </summary>
    public string? GetTaskIconForQuest(QuestRecord record, bool allowSpecificItemImages) => record switch
    {
        { RequiredAmount: > 0 } => allowSpecificItemImages ? DungeonItemRecord.GetItem(record.RequiredItem).LoadSprite() : QuestTypeIconFindItems,
        { ShouldKillAllEnemies: true } => record.IsBossArena ? QuestTypeIconKillBoss : QuestTypeIconKillEnemies,
        { ShouldKillSpecificEnemies: true } => QuestTypeIconKillRequiredEnemies,
        { ShouldSavePet: true } => QuestTypeIconSavePet,
        _ => allowSpecificItemImages ? QuestTaskIconPortal : QuestTypeIconExplore,
    };

    /// <summary>
    /// Null, "medium" and any unknown key give the medium colour. The match is exact, so "Hard"
    /// with a capital is medium too.
    /// </summary>
    public Colour GetColorForDifficulty(string? difficulty) => difficulty switch
    {
        "very_easy" => DifficultyColorVeryEasy,
        "easy" => DifficultyColorEasy,
        "challenging" => DifficultyColorChallenging,
        "hard" => DifficultyColorHard,
        "very_hard" => DifficultyColorVeryHard,
        "nightmare" => DifficultyColorNightmare,
        _ => DifficultyColorMedium,
    };
}
