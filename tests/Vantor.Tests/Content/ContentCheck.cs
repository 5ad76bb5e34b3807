/*
 * Runs a headless game around each content test and gives the derived classes the tables and rules
 * they share. xUnit creates the test class anew for each test case, so the field starts the game
 * before the test body and Dispose ends it afterwards. The static members read Game.Current or the
 * tables and rely on that running game. Checks pass their rows to Every, directly or through
 * Unique.
 */
using System.Runtime.CompilerServices;
using Vantor.App;
using Vantor.GameData;
using Vantor.LevelGenerator;

namespace Vantor.Tests.Content;

/// <summary>The checks in this folder read the shipped content and follow its references, so that a wrong id is found before anyone plays.</summary>
public abstract class ContentCheck : IDisposable
{
    readonly HeadlessGame _game = Game.Headless(VantorGame.Setup with { Start = [] });

    protected static Assets Assets => Game.Current.Assets;
    protected static QuestRecord[] Quests => QuestCollection.FromCSV();
    protected static EnemyRecord[] Enemies => EnemyRecord.FromCSV();
    protected static StoryRecord[] Stories => StoryRecord.FromCSV();
    protected static LevelGeneratorTweakable Generator => LevelGeneratorTweakable.Instance;
    protected static LocationSpec[] Locations => [.. Generator.AvailableSpecs.Select(spec => spec.Location).Distinct()];

    public void Dispose()
    {
        _game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Fails with the rule's own text and the rows that break it. A rule that has no rows to judge fails, too.</summary>
    protected static void Every<T>(IEnumerable<T> rows, Func<T, bool> rule, [CallerArgumentExpression(nameof(rule))] string ruleText = "")
    {
        // The rows are copied first, so a lazy query runs only once and the count, the rule and
        // the message see the same rows.
        T[] all = [.. rows], broken = [.. all.Where(row => !rule(row))];
        Assert.True(all.Length > 0, $"Nothing to check for: {ruleText}");
        Assert.True(broken.Length == 0, $"{ruleText}\nis broken {broken.Length} times, by:\n{string.Join('\n', broken.Take(5))}");
    }

    /// <summary>
    /// The keys a, b, a become the pairs (a, 2) and (b, 1), so the message names a together with
    /// its count.
    /// </summary>
    protected static void Unique<T>(IEnumerable<T> keys) where T : notnull => Every(keys.CountBy(key => key), key => key.Value == 1);

    /// <summary>
    /// Pairs neighbours: 1, 2, 4 gives (1, 2) and (2, 4). A single row gives no pair, which Every
    /// reports as nothing to check.
    /// </summary>
    protected static IEnumerable<(T Before, T After)> Steps<T>(IEnumerable<T> rows) => rows.Zip(rows.Skip(1));

    /// <summary>
    /// Both ends are included: From(1, to: 20) gives 20 numbers.
    /// </summary>
    protected static IEnumerable<int> From(int first, int to) => Enumerable.Range(first, to - first + 1);

    /// <summary>
    /// The quest must have GeneratorOverrides. A null or empty list becomes an empty array, which
    /// sends EnemiesOf to the location's own enemies.
    /// </summary>
    protected static string[] OverriddenEnemies(QuestRecord quest) =>
        quest.GeneratorOverrides!.OverrideEnemyList is { Length: > 0 } list ? list.Split(',') : [];

    protected static IReadOnlyList<string> EnemiesOf(QuestRecord quest) =>
        OverriddenEnemies(quest) is { Length: > 0 } own ? own : Generator.GetLocationForTag(quest.GeneratorTag)!.AvailableEnemies;

    protected static bool IsModel(string? name) => Assets.Has($"models/{name}.glb");

    protected static bool IsIllustration(string name) => Sprites.Illustration(name) != null;

    protected static bool IsIllustrationOrEmpty(string name) => name == "" || IsIllustration(name);

    protected static bool IsEnemyGroup(string id) => EnemyRecord.GetEnemiesForGroup(id).Length > 0;
}
