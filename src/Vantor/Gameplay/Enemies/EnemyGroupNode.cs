namespace Vantor.Gameplay.Enemies;

/// <summary>Marks, in a hand-made level, where the run puts one enemy that it chooses from a family.</summary>
public sealed class EnemyGroupNode : Component
{
    public string GroupId { get; set; } = "";

    public bool SleepUntilActivation { get; set; }
}
