/*
 * Turns a level graph into groups of enemies, one for each fight, whose weighted difficulty
 * approaches a budget. PopulateEnemies collects the fights, splits the budget by their tickets,
 * composes a group for each, then adds single enemies to mandatory fights until the budget is met,
 * nothing can grow or the passes run out. Fight objects carry the state between these steps, so
 * flags must be set before weighing and targets before growing. One seeded Random serves all the
 * draws here, so the order of fights and draws shapes the outcome.
 */
using CorvaneCore.Logging;
using CorvaneCore.SystemExtensions;
using Vantor.GameData;
using Vantor.LevelGenerator.Contents;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.LevelGenerator;

/// <summary>Shares a level's difficulty out among its fights, and fills each with enemies up to its share.</summary>
public sealed partial class EnemyResolver
{
    const string NoEnemy = "No kind of enemy suits a mandatory fight.";
    /// <summary>
    /// Each successful pass adds one enemy, so growth adds at most 101 to a level.
    /// </summary>
    const int MostFillPasses = 101;

    static readonly ILogger Logger = LogManager.GetLogger<EnemyResolver>();

    readonly Random _random;
    readonly List<EnemyRecord[]> _requiredEnemies = [], _notRequiredEnemies = [];
    readonly int _minRequiredMonsterEncounters, _maxRequiredMonsterEncounters;
    readonly bool _allFightsMandatory;
    readonly float _multiEnemyOdds;

    /// <param name="enemies">The families that live in the location.</param>
    /// <param name="requiredMonsters">The families that the quest wants defeated; they may come from elsewhere.</param>
    /// <param name="minRequiredMonsterEncounters">The fewest fights against those; 0 means one.</param>
    /// <param name="maxRequiredMonsterEncounters">The most fights against those; 0 means all.</param>
    public EnemyResolver(
        IEnumerable<string> enemies, int randomSeed, IReadOnlyList<string> requiredMonsters,
        int minRequiredMonsterEncounters, int maxRequiredMonsterEncounters, bool allFightsMandatory, float multiEnemyOdds)
    {
        _random = new(randomSeed);
        // Union drops duplicates, and a family named in both lists goes only to the required ones,
        // so fights that aren't required never draw from it.
        foreach (string family in enemies.Union(requiredMonsters))
            (requiredMonsters.Contains(family) ? _requiredEnemies : _notRequiredEnemies).Add(EnemyRecord.GetEnemiesForGroup(family));
        _minRequiredMonsterEncounters = minRequiredMonsterEncounters;
        _maxRequiredMonsterEncounters = maxRequiredMonsterEncounters;
        _allFightsMandatory = allFightsMandatory;
        _multiEnemyOdds = multiEnemyOdds;
    }

    static LevelGeneratorTweakable.GlobalGeneratorProperties Tuning => LevelGeneratorTweakable.Instance.GlobalProperties;

    /// <summary>Throws when no enemy fits a mandatory fight; another seed may do better.</summary>
    public Result PopulateEnemies(LevelGraph graph, PowerLevelRecord powerLevel, EncounterSpecFactory encounters)
    {
        List<Fight> fights = CollectFights(graph);
        int budget = CalculateBudget(graph, powerLevel, encounters);
        // What one ticket is worth. Optional fights weigh less here, yet their targets use their
        // full tickets: with a budget of 100, mandatory fights of 1 and 2 tickets and an optional
        // one of 4 at a multiplier of 0.5, the weight is 1 + 2 + 2 = 5, a ticket 20, and the
        // targets 20, 40 and 80.
        float ticket = budget / Weigh(fights, fight => fight.Tickets);
        int mandatory = fights.Count(fight => fight.IsMandatory);
        Logger.LogInformation($"Calculating level difficulty; Target for level {powerLevel.QuestDifficulty}, corrected with support items: {budget}, "
            + $"base value: {ticket}, {mandatory}x mandatory + {fights.Count - mandatory}x optional");

        foreach (Fight fight in fights)
            Compose(fight, ticket * fight.Tickets, powerLevel);
        for (int pass = 0; pass < MostFillPasses && TryGrowOneFight(fights, budget); pass++) { }
        // Growth itself throws on an empty mandatory group, but it looks at no group once the
        // weighted total has reached the budget; this check covers that case. Optional fights may
        // stay empty and are still mapped.
        if (fights.Exists(fight => fight is { IsMandatory: true, Group.Count: 0 }))
            throw new UnluckySeedException(NoEnemy);

        // ToDictionary throws on a repeated key, so the names of nodes and sub-nodes must be
        // unique among the fights.
        var result = new Result(
            EnemyMapping.FromDictionary(fights.ToDictionary(fight => EnemyMapping.GetIdForNode(fight.Part), fight => fight.Group)),
            CalculateDifficultyTotal(fights.Select(fight => fight.Group)),
            CalculateDifficultyTotal(fights.Where(fight => fight.IsMandatory).Select(fight => fight.Group)));
        Logger.LogInformation($"Resolved difficulties: Mandatories {result.MandatoryDifficulty}, Total {result.TotalDifficulty}");
        return result;
    }

    /// <summary>The kinds of a group that may grow by one. A tank stays alone of its kind among others.</summary>
    public static IEnumerable<string> GetPossibleEnemiesToAdd(EnemyGroup group) =>
        group.Count == 0 ? throw new UnluckySeedException(NoEnemy)
        : group.Count >= group.Kinds.Min(kind => kind.CountPerEncounterMax) ? []
        : group.Kinds.Where(kind => !IsTank(kind) || group.Enemies.Count == 1).Select(kind => kind.Id);

    List<Fight> CollectFights(LevelGraph graph)
    {
        List<Fight> fights =
        [
            .. from node in graph.AllNodes
               where node.Type == NodeType.Enemy
               select new Fight(node, node.Name, node.Difficulty) { IsMandatory = _allFightsMandatory || node.MainPath },
            .. from node in graph.AllNodes
               from subNode in node.SubNodes
               where subNode.Type == SubNodeType.OptionalEnemy
               select new Fight(subNode, $"{node.Name} (subnode)", subNode.Difficulty) { IsMandatory = _allFightsMandatory || subNode.Mandatory },
        ];
        foreach (Fight fight in SelectRequiredMonsterEncounters(fights))
            fight.IsRequired = fight.IsMandatory = true;
        return fights;
    }

    IEnumerable<Fight> SelectRequiredMonsterEncounters(List<Fight> fights)
    {
        if (_requiredEnemies.Count == 0)
            return [];
        int fewest = _minRequiredMonsterEncounters == 0 ? 1 : _minRequiredMonsterEncounters;
        int most = _maxRequiredMonsterEncounters == 0 ? fights.Count : _maxRequiredMonsterEncounters;
        // The upper bound of Next is exclusive, hence the + 1: with both limits 0 and five fights,
        // the count is 1 to 5. Take stops early if there are fewer fights than that.
        int count = _random.Next(fewest, most + 1);
        // Shuffles a copy, since the order of the given list is the order of composing.
        List<Fight> shuffled = [.. fights];
        shuffled.Shuffle(_random);
        return shuffled.Take(count);
    }

    /// <summary>
    /// Keeps the target in the fight, because growth later prefers mandatory fights that fell short
    /// of it. The group stays empty when no kind suits.
    /// </summary>
    void Compose(Fight fight, float target, PowerLevelRecord powerLevel)
    {
        bool mayMix = _random.NextDouble() <= _multiEnemyOdds;
        fight.Target = target;
        fight.Group = PickEnemiesForDifficulty(target, powerLevel, fight.IsRequired ? _requiredEnemies : _notRequiredEnemies, mayMix, _random);
        Logger.LogTrace($"Populating {(fight.IsMandatory ? "mandatory" : "optional")} node: {fight.Name} "
            + $"difficulty {fight.Rank}({target}) => {fight.Group} = {fight.Difficulty}");
    }

    /// <summary>Adds one enemy to a mandatory fight: one that the budget has room for, or else the cheapest.</summary>
    bool TryGrowOneFight(List<Fight> fights, int budget)
    {
        // Optional fights count at the same reduced weight as in the ticket, which makes the total
        // comparable with the budget.
        float total = Weigh(fights, fight => fight.Difficulty);
        if (total >= budget)
            return false;

        List<Fight> mandatory = fights.FindAll(fight => fight.IsMandatory), tooEasy = mandatory.FindAll(fight => fight.Target > fight.Difficulty);
        List<Addition> options =
        [
            .. from fight in tooEasy.Count > 0 ? tooEasy : mandatory
               from id in GetPossibleEnemiesToAdd(fight.Group)
               select new Addition(fight, id, CalculateDifficulty(fight.Group.With(id, 1)) - fight.Difficulty),
        ];
        Logger.LogDebug($"Addition options; {total} vs {budget}, remaining budget: {budget - total}: {string.Join(',', options)}");
        if (options.Count == 0)
            return false;

        // The cheapest option passes even if it breaks the budget, the others only within it. At
        // 90 of 100, increases of 4, 8 and 12 leave 4 and 8; at 99 only the 4 remains, and the
        // total ends at 103. Increases need no weighting, as only mandatory fights grow.
        List<Addition> qualified =
            [.. options.OrderBy(option => option.Increase).TakeWhile((option, i) => i == 0 || total + option.Increase <= budget)];
        Logger.LogDebug($"Qualified options: {string.Join(',', qualified)}");
        (Fight grown, string enemy, int increase) = qualified.RandomPick(_random);
        grown.Group.Add(enemy, 1);
        Logger.LogTrace($"Increasing enemy count for {grown.Name} -> {grown.Group}, {grown.Difficulty}, "
            + $"increase of {increase}, new total for level {total + increase}");
        return true;
    }

    /// <summary>A sum in which fights that the hero may pass by count less.</summary>
    static float Weigh(List<Fight> fights, Func<Fight, float> measure) =>
        fights.Sum(fight => measure(fight) * (fight.IsMandatory ? 1 : Tuning.OptionalEncounterMultiplierInBaseDamage));

    /// <summary>The enemies of a level. In the total, optional fights count in full.</summary>
    public sealed record Result(EnemyMapping Mapping, int TotalDifficulty = 0, int MandatoryDifficulty = 0);

    sealed record Addition(Fight Fight, string EnemyId, int Increase)
    {
        public override string ToString() => $"\n{Fight.Name} -> {EnemyId} ({Increase})";
    }

    sealed class Fight(ILevelGraphPart part, string name, NodeDifficulty rank)
    {
        public ILevelGraphPart Part => part;

        /// <summary>
        /// Serves the log only; the mapping is keyed by the part's own name.
        /// </summary>
        public string Name => name;

        public NodeDifficulty Rank => rank;

        /// <summary>Its share of the budget: 1, 2 or 4.</summary>
        public int Tickets => 1 << (int)rank;

        public bool IsMandatory { get; set; }

        /// <summary>Its enemies are those that the quest asks for.</summary>
        public bool IsRequired { get; set; }

        public float Target { get; set; }

        public EnemyGroup Group { get; set; } = new();

        /// <summary>
        /// Computed afresh at each read, so it follows every enemy added to the group.
        /// </summary>
        public int Difficulty => CalculateDifficulty(Group);
    }
}
