using Vantor.GameData;

namespace Vantor.Gameplay.Encounters;

/// <summary>A place in a formation that suits one kind of fighter best.</summary>
public sealed class EnemyFormationPosition : Component
{
    public EnemyRecord.EnemyFunction PreferredFunction { get; set; }
}
