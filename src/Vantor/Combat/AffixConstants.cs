namespace Vantor.Combat;

/// <summary>The affix numbers that are the same for everybody: chances in percent, durations in seconds.</summary>
public static class AffixConstants
{
    public const int CriticalDamageMultiplier = 3;
    public const int ManaPerHit = 1;
    public const float FirstStrikePoisonDuration = 5;
    public const float AttackStunDuration = 3;
    public const float LightningAttackChance = 20;
    public const float HealthPerHitChance = 20;
    public const float FirstStrikeAreaDamageChance = 20;
    public const float FirstStrikeAllStunDuration = 3;
    public const float LightningDefenseChance = 20;
}
