using System.Diagnostics.CodeAnalysis;

namespace Vantor.LevelGenerator;

/// <summary>The enemies of every fight of a level, by the name of its node or sub-node.</summary>
public sealed class EnemyMapping
{
    readonly Dictionary<string, EnemyGroup> _enemiesByEncounter;

    public EnemyMapping() : this([]) { }

    EnemyMapping(Dictionary<string, EnemyGroup> enemiesByEncounter) => _enemiesByEncounter = enemiesByEncounter;

    /// <summary>Keeps the dictionary itself, not a copy.</summary>
    public static EnemyMapping FromDictionary(Dictionary<string, EnemyGroup> enemiesByEncounter) => new(enemiesByEncounter);

    /// <param name="node">A room of the mission graph, or something that it holds.</param>
    public static string GetIdForNode(object node) =>
        node is ILevelGraphPart part ? part.Name : throw new NotImplementedException("Invalid node type!");

    public void SetEnemies(ILevelGraphPart fight, EnemyGroup group) => _enemiesByEncounter[GetIdForNode(fight)] = group;

    public EnemyGroup GetEnemyGroupForNode(ILevelGraphPart fight) => _enemiesByEncounter[GetIdForNode(fight)];

    public bool TryGetEnemiesForNode(ILevelGraphPart fight, [NotNullWhen(true)] out EnemyGroup? group) =>
        _enemiesByEncounter.TryGetValue(GetIdForNode(fight), out group);

    public Dictionary<string, EnemyGroup> GetFullMapping() => _enemiesByEncounter;
}
