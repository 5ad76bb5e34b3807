namespace Vantor.Gameplay.Avatars;

/// <summary>What a floating number is about.</summary>
public enum EffectIcon
{
    None,
    Damage,
    Heal,
    Coins,
    Mana,
    CriticalDamage,
    Dodge,
    Poison,
    Stun,
    FirstStrikeDamage,
    Lightning,
    DamageBuff,
    AttackSpeedBuff,
    PetDamage,
    Fire,
}
