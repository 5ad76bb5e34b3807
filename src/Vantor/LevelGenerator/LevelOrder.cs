/*
 * Turns a quest and a hero's power level into a finished level. For gathers the inputs, then Grow
 * runs Attempt with up to five consecutive seeds until one succeeds. Attempt passes a single graph
 * through all stages: encounters and enemies are worked out on it before any room is placed, and
 * the geometry stage then builds both into the rooms. Each stage draws from its own seed in the
 * set, so a stage must keep using its own for levels to stay reproducible.
 */
using CorvaneCore.Logging;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.LevelGenerator.Contents;
using Vantor.LevelGenerator.Geometry;
using Vantor.LevelGenerator.Graph;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;

namespace Vantor.LevelGenerator;

/// <summary>
/// All that a level is made for, and the stages that make it: mission graph, contents, enemies, layout, objects.
/// The same order and seed give the same level.
/// </summary>
public sealed record LevelOrder(QuestRecord Quest, LocationSpec Location, PowerLevelRecord PowerLevel, RewardRules Rewards)
{
    /// <summary>
    /// Together they bound the work: at most 5 × 15 = 75 layouts are asked for before Grow gives
    /// up.
    /// </summary>
    const int Attempts = 5, LayoutsPerAttempt = 15;

    static readonly ILogger Logger = LogManager.GetLogger<GeneratedLevelScene>();

    /// <summary>
    /// One entry per copy: an amount of 3 lists the same id three times.
    /// </summary>
    public IReadOnlyList<string> RequiredItems =>
        string.IsNullOrEmpty(Quest.RequiredItem) ? [] : [.. Enumerable.Repeat(Quest.RequiredItem, Quest.RequiredAmount)];

    public static LevelOrder For(QuestRecord quest, CharacterData hero) =>
        new(quest, LocationOf(quest), hero.GetPowerLevelRecordForQuest(quest), RewardRules.For(hero));

    public static LocationSpec LocationOf(QuestRecord quest) => string.IsNullOrEmpty(quest.GeneratorTag)
        ? LevelGeneratorTweakable.Instance.GetLocationForId(quest.OverrideLocation) ?? throw Missing("location", quest.OverrideLocation)
        : SpecOf(quest).Location;

    /// <summary>Tries the seed and, if need be, the next ones. Null when all failed; throws when a hand-made graph can't be read.</summary>
    public GeneratedLevel? Grow(int seed)
    {
        // Loaded once and outside the try, so a failure to load reaches the caller instead of
        // using up attempts.
        PredefinedLevelData? predefined =
            string.IsNullOrEmpty(Quest.PredefinedGraphName) ? null : PredefinedLevelData.Load(Quest.PredefinedGraphName);
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            // Seed 7 tries 7 to 11, and unchecked lets the largest int wrap round instead of
            // throwing. The logged MasterSeed is the one of this attempt.
            var seeds = new LevelRandomSeedSet(unchecked(seed + attempt));
            Logger.LogInformation($"Generating level: seed:{seeds.MasterSeed}, quest: {Quest.Name}");
            try
            {
                if (Attempt(seeds, predefined) is { } level)
                    return level;
            }
            catch (UnluckySeedException deadEnd)
            {
                Logger.LogRetry(deadEnd.Message);
            }
            catch (Exception error)
            {
                // Other failures are logged as errors but also cost just this attempt.
                Logger.LogError(error);
            }
        }
        return null;
    }

    GeneratedLevel? Attempt(LevelRandomSeedSet seeds, PredefinedLevelData? predefined)
    {
        LevelGraph graph = predefined?.Graph ?? GrowGraph(seeds.GraphSeed);
        // The same factory serves the enemies here and the geometry below, so both work from one
        // set of encounters.
        var encounters = new EncounterSpecFactory(graph, PowerLevel, Rewards, seeds.EncounterSeed, Quest);
        EnemyResolver.Result enemies =
            predefined is null ? Resolver(seeds.EnemySeed).PopulateEnemies(graph, PowerLevel, encounters) : new(predefined.Enemies);
        bool isOutdoors = BuildingSet.Named(Location.GeometrySpec.BuildingSet).Woods is not null;
        // This way out uses neither the layout seed nor the geometry seed.
        if (Location.UseGraphLayout)
            return new(GraphLayoutGenerator.Generate(graph, Location), graph, enemies, isOutdoors);

        var layout = new LevelLayoutGenerator3(graph, Location.LayoutSpec, seeds.LayoutSeed);
        IReadOnlyList<DungeonRoom> rooms = layout.GenerateDungeonLayout(LayoutsPerAttempt);
        // No rooms means that no layout was found; null sends Grow on to the next seed.
        if (rooms.Count == 0)
            return null;
        LevelGrid root = LevelGeometryGenerator2.GenerateLevel(rooms, seeds.GeometrySeed, Location, encounters, enemies.Mapping);
        // Needs the finished grid, so it comes after the geometry.
        root.Object.Add<VisibilityRadiusMap>().InitWithLayout(root);
        return new(root, graph, enemies, isOutdoors);
    }

    LevelGraph GrowGraph(int seed)
    {
        // Needs a GeneratorTag that names a spec, even if the location was found by id; only a
        // predefined graph does without.
        LevelGraphSpec spec = LevelGeneratorUtils.ApplyQuestOverridesToGraphSpec(SpecOf(Quest).GraphSpec, Quest);
        return new LevelGraphGenerator2().GenerateGraph(spec, seed, RequiredItems, (Quest.RequiredPet, Quest.PetLevel ?? 0));
    }

    /// <summary>
    /// A quest's own list replaces the location's enemies entirely. It is split at commas without
    /// trimming, so "a,b" gives two names and spaces would stay part of them.
    /// </summary>
    EnemyResolver Resolver(int seed) => new(
        Quest.GeneratorOverrides?.OverrideEnemyList is { Length: > 0 } own ? own.Split(',') : Location.AvailableEnemies,
        seed,
        Quest.RequiredEnemyList,
        Quest.MinRequiredEnemyEnc,
        Quest.MaxRequiredEnemyEnc,
        Quest.ShouldKillAllEnemies,
        Quest.GeneratorOverrides?.OverrideMultiEnemyOdds ?? Location.MultipleEnemyEncounterOdds);

    static LevelSpec SpecOf(QuestRecord quest) =>
        LevelGeneratorTweakable.Instance.GetSpec(quest.GeneratorTag) ?? throw Missing("level spec", quest.GeneratorTag);

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write it after ?? throw.
    /// </summary>
    static KeyNotFoundException Missing(string what, string name) => new($"There is no {what} '{name}'.");
}
