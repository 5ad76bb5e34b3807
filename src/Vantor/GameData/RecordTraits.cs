namespace Vantor.GameData;

/// <summary>What follows from the columns of a row. Members of the record would be printed among them.</summary>
public static class RecordTraits
{
    extension(QuestRecord quest)
    {
        /// <summary>It ends in the hall of a boss. Only its name says so.</summary>
        public bool IsBossArena => quest.Name.Contains("BossArena", StringComparison.Ordinal);
    }

    extension(EnemyRecord enemy)
    {
        /// <summary>On average.</summary>
        public float DamagePerSecond => (enemy.DamageMin + enemy.DamageMax) * 0.5f / enemy.AttackCooldown;
    }
}
