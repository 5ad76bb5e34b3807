using System.Diagnostics.CodeAnalysis;

namespace Vantor.LevelGenerator;

/// <summary>The enemies of every fight of a level, by the name of its node or sub-node.</summary>
public sealed class EnemyMapping(Dictionary<string, EnemyGroup> enemiesByEncounter)
{
    public EnemyMapping() : this([]) { }

    public void SetEnemies(ILevelGraphPart fight, EnemyGroup group) => enemiesByEncounter[fight.Name] = group;

    public EnemyGroup GetEnemyGroupForNode(ILevelGraphPart fight) => enemiesByEncounter[fight.Name];

    public bool TryGetEnemiesForNode(ILevelGraphPart fight, [NotNullWhen(true)] out EnemyGroup? group) =>
        enemiesByEncounter.TryGetValue(fight.Name, out group);

    public Dictionary<string, EnemyGroup> GetFullMapping() => enemiesByEncounter;
}
