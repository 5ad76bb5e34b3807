/*
 * Lists the steps that load the tuning and the tables, and can run them all at once. Building the
 * lists loads nothing: each step holds a delegate for later. Verify goes through both lists,
 * tuning first, and then reads FishRecord and the pet records, which have no step in either list.
 * Nothing is caught here, so the first failure ends the check and reaches the caller.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;

namespace Vantor.Hero.Saving;

/// <summary>The tables and tuning that the rules go by. A save can only be judged while they are sound.</summary>
public static class RuleContent
{
    public static IReadOnlyList<LoadStep> Tuning { get; } =
    [
        Values<EnemyTweakable>(),
        Values<FishingTweakable>(),
        Values<MapTweakable>(),
        Values<MasteryTweakable>(),
        Values<PetsTweakable>(),
        Values<PlayerTweakable>(),
        Values<ProgressChallengeTweakable>(),
        Values<QuestTweakable>(),
        Values<SkillCheckTweakable>(),
        Values<Tweakable>(),
        Values<UITweakable>(),
    ];

    public static IReadOnlyList<LoadStep> Tables { get; } =
    [
        new(nameof(BookRecord), BookRecord.FromCSV),
        new(nameof(XpLevelRecord), XpLevelRecord.FromCSV),
        new(nameof(PowerLevelDropRate), PowerLevelDropRate.FromCSV),
        new(nameof(ItemFactory), ItemFactory.FromCSV),
        new(nameof(PetFeedingSlotRecord), PetFeedingSlotRecord.FromCSV),
        new(nameof(PowerLevelRecord), PowerLevelRecord.FromCSV),
        new(nameof(ProgressChallengeRecord), ProgressChallengeRecord.FromCSV),
        new(nameof(TextEntryRecord), TextEntryRecord.FromCSV),
        new(nameof(BaitRecord), BaitRecord.FromCSV),
        new(nameof(BaitShopRecord), BaitShopRecord.FromCSV),
        new(nameof(DungeonItemRecord), DungeonItemRecord.FromCSV),
        new(nameof(EnemyDifficultyRecord), EnemyDifficultyRecord.FromCSV),
        new(nameof(EnemyRecord), EnemyRecord.FromCSV),
        new(nameof(NewPlayerScriptedDropRecord), NewPlayerScriptedDropRecord.FromCSV),
        new(nameof(NewPlayerScriptedSkillCheckRecord), NewPlayerScriptedSkillCheckRecord.FromCSV),
        new(nameof(QuestDifficultyLevelRecord), QuestDifficultyLevelRecord.FromCSV),
        new(nameof(QuestCollection), QuestCollection.FromCSV),
        new(nameof(StoryRecord), StoryRecord.FromCSV),
    ];

    /// <summary>Reads all content that a save can refer to, and throws if any of it is broken.</summary>
    public static void Verify()
    {
        foreach (LoadStep step in Tuning.Concat(Tables))
            step.Load();
        FishRecord.GetAllFishes();
        // Goes by the enum, so a species added to PetType is checked as well. The visual is looked
        // up by the enum value's name, which ties the two together. What the calls return is
        // dropped; they are made so that a failure shows here.
        foreach (PetType species in Enum.GetValues<PetType>())
        {
            PetRecord.LevelsOf(species);
            PetVisualRecord.Get(species.ToString());
        }
    }

    /// <summary>
    /// Reading Instance inside the lambda puts it off until the step runs; read outside, the values
    /// would be fetched as soon as the lists are built.
    /// </summary>
    static LoadStep Values<T>() where T : ScriptableSingleton<T> =>
        new(typeof(T).Name, () => ScriptableSingleton<T>.Instance, nameof(ScriptableSingleton<>.Instance));
}
