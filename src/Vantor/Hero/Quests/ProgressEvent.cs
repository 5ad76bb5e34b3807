namespace Vantor.Hero.Quests;

/// <summary>Deeds that the statistics of a run count and that challenges may ask for.</summary>
public enum ProgressEvent
{
    Chest,
    Heal,
    Fireball,
    Lightning,
    Invisibility,
    LockPick,
    Bash,
    Analyze,
    Buy,
    Teleport,
    ManaPotion,
    HealthPotion,
    DoorSeen,
    DoorOpenedWithKey,
    FountainSeen,
    FountainUsed,
    DamageBuff,
    AttackSpeedBuff,
    Buff,
    AltarSeen,
    AltarUsed,
    Tiger,
    Phoenix,
    Dragon,
    Fishing,
}
