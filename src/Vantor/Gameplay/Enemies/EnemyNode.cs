using Vantor.GameData;

namespace Vantor.Gameplay.Enemies;

/// <summary>Marks where one enemy stands. The run puts the enemy itself there when it starts.</summary>
public sealed class EnemyNode : Component
{
    public string Id { get; private set; } = "";

    public bool SleepUntilActivation { get; private set; }

    public EnemyRecord DefinitionDao => EnemyRecord.GetDefinitionForId(Id);

    public void Configure(string id, bool sleepUntilActivation) => (Id, SleepUntilActivation) = (id, sleepUntilActivation);
}
