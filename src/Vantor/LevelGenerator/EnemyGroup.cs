using System.Text.Json.Serialization;
using Vantor.GameData;

namespace Vantor.LevelGenerator;

/// <summary>The enemies of one fight.</summary>
public sealed class EnemyGroup
{
    readonly bool _canAddMultipleTypes;

    public EnemyGroup() { }

    public EnemyGroup(bool allowMultipleTypes) => _canAddMultipleTypes = allowMultipleTypes;

    /// <summary>How many there are of each id, in the order in which the kinds joined.</summary>
    [JsonPropertyName("enemies")]
    public OrderedDictionary<string, int> Enemies { get; init; } = [];

    [JsonIgnore]
    public int Count => Enemies.Values.Sum();

    [JsonIgnore]
    public IEnumerable<EnemyRecord> Kinds => Enemies.Keys.Select(EnemyRecord.GetDefinitionForId);

    public void Add(string enemyId, int count) => Enemies[enemyId] = Enemies.GetValueOrDefault(enemyId) + count;

    public OrderedDictionary<string, int> CloneList() => new(Enemies);

    /// <summary>A copy with more enemies, to see how hard it would be.</summary>
    public EnemyGroup With(string enemyId, int count)
    {
        var copy = new EnemyGroup(_canAddMultipleTypes) { Enemies = CloneList() };
        copy.Add(enemyId, count);
        return copy;
    }

    /// <summary>Only enemies with a role in battle fight beside others.</summary>
    public bool CanAddNewTypes() => _canAddMultipleTypes && Kinds.All(kind => kind.BattleFunction is not null);

    public override string ToString() =>
        $"EnemyGroup[{(_canAddMultipleTypes ? "Multi" : "Single")}]: {string.Join(',', Enemies.Select(kind => $"{kind.Key} x {kind.Value}"))}";
}
