/*
 * Turns an EffectIcon into what is drawn for it. Sprite gives the picture that stands beside a
 * text, by a name from the tweakable settings, and Inline gives a tag to put inside the text.
 * Healing, coins, mana, dodge, stun and the two buffs have only a picture; None and Damage have
 * neither.
 */
using Vantor.GameData.Tuning;

namespace Vantor.Gameplay.Avatars;

/// <summary>The two ways in which an icon stands beside a floating number.</summary>
static class EffectIconExtensions
{
    /// <summary>
    /// Null where the icon has no picture. FlyingTextEffect.Display takes that as the sign to hide
    /// its picture, so the text stands alone.
    /// </summary>
    public static string? Sprite(this EffectIcon icon)
    {
        PlayerTweakable.EffectsTweakable looks = PlayerTweakable.Instance.Effects;
        return icon switch
        {
            EffectIcon.Heal => looks.IconHP,
            EffectIcon.Coins => looks.IconCoin,
            EffectIcon.Mana => looks.IconMana,
            EffectIcon.CriticalDamage => looks.IconCritical,
            EffectIcon.Dodge => looks.IconDodge,
            EffectIcon.Poison => looks.IconPoison,
            EffectIcon.Stun => looks.IconStun,
            EffectIcon.FirstStrikeDamage => looks.IconFirstStrike,
            EffectIcon.Lightning => looks.IconLightning,
            EffectIcon.DamageBuff => looks.IconDamageBuff,
            EffectIcon.AttackSpeedBuff => looks.IconAttackSpeedBuff,
            EffectIcon.PetDamage => looks.IconPetDamage,
            EffectIcon.Fire => looks.IconFireballDamage,
            _ => null,
        };
    }

    /// <summary>A tag for rich text. Only the kinds of damage have one.</summary>
    public static string Inline(this EffectIcon icon) => icon switch
    {
        EffectIcon.CriticalDamage => Tag("Critical"),
        EffectIcon.Poison => Tag("Poison"),
        EffectIcon.FirstStrikeDamage => Tag("FirstStrike"),
        EffectIcon.Lightning => Tag("Lightning"),
        EffectIcon.PetDamage => Tag("PetPaw"),
        EffectIcon.Fire => Tag("Fire"),
        _ => "",
    };

    /// <summary>
    /// The name goes between the quotation marks as it is, so it must hold none itself.
    /// </summary>
    static string Tag(string name) => $"<sprite name=\"{name}\" tint=1>";
}
