/*
 * Lists the loaders of the game's content as steps, each a name with a delegate, so that nothing
 * is read until a step's Load is called. Tuning and Tables are written out by hand, while Rest
 * searches this assembly by reflection for static Cached<T> fields and reads their Value. Tables
 * that are already cached for the current content folder are not read again by Rest. Verify runs
 * Tuning, then Tables, then checks fish and pets by direct calls; it does not run Rest.
 */
using System.Reflection;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;

namespace Vantor.GameData;

/// <summary>The content that is read behind the loading screen, so that nothing stutters in play.</summary>
public static class Preload
{
    public static IReadOnlyList<Step> Tuning { get; } =
    [
        Values<EnemyTweakable>(),
        Values<FishingTweakable>(),
        Values<LevelGeneratorTweakable>(),
        Values<MapTweakable>(),
        Values<MasteryTweakable>(),
        Values<PetsTweakable>(),
        Values<PlayerTweakable>(),
        new(nameof(Prefabs), () => Prefabs.Instance, nameof(Prefabs.Instance)),
        Values<ProgressChallengeTweakable>(),
        Values<QuestTweakable>(),
        Values<SkillCheckTweakable>(),
        Values<Tweakable>(),
        Values<UITweakable>(),
    ];

    /// <summary>
    /// The method groups are only stored here, not called. Step's default loader name fits because
    /// each of these loaders is called FromCSV.
    /// </summary>
    public static IReadOnlyList<Step> Tables { get; } =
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

    /// <summary>Whatever else a static field keeps <see cref="Cached{T}"/>: rooms, the town's plan, the tables of spells and pets.</summary>
    public static Step Rest { get; } = new("the rest of its content", () =>
        typeof(Preload).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(kept => kept.FieldType.IsGenericType && kept.FieldType.GetGenericTypeDefinition() == typeof(Cached<>))
            .Select(kept => kept.FieldType.GetProperty(nameof(Cached<>.Value))!.GetValue(kept.GetValue(null)))
            .ToArray(), nameof(Cached<>.Value));

    /// <summary>Reads all content that a save can refer to, and throws if any of it is broken.</summary>
    public static void Verify()
    {
        // The results are dropped: the call matters for filling the caches and for its exception,
        // and the first step to throw ends the whole check.
        foreach (Step step in Tuning.Concat(Tables))
            step.Load();
        // Fish have no step in Tables, so their table is read here.
        FishRecord.GetAllFishes();
        // Goes by the enum, not by the rows, so a species added to PetType without a row in the
        // visuals table makes this throw.
        foreach (PetType species in Enum.GetValues<PetType>())
        {
            PetRecord.LevelsOf(species);
            // The enum name is the key: PetType.Tiger looks for a row whose Name is exactly
            // "Tiger".
            PetVisualRecord.Get(species.ToString());
        }
    }

    /// <summary>
    /// Instance is read inside the lambda, so building the list loads nothing. The loader name is
    /// passed because the default, FromCSV, would be wrong for a singleton.
    /// </summary>
    static Step Values<T>() where T : ScriptableSingleton<T> =>
        new(typeof(T).Name, () => ScriptableSingleton<T>.Instance, nameof(ScriptableSingleton<>.Instance));

    /// <summary>One loader, under the name of its type and its own.</summary>
    public sealed record Step(string Name, Func<object> Load, string Loader = "FromCSV");
}
