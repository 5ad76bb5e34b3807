using static Vantor.Combat.HealthChangeSource;

namespace Vantor.Combat;

/// <summary>The kinds of health change by which views choose their effects and numbers.</summary>
public static class HealthChangeSourceExtensions
{
    public static bool IsDamage(this HealthChangeSource source) => Known(source) is not (SpellHeal or PetPassiveHeal or WeaponHeal);

    /// <summary>The blow itself, or what its affixes add.</summary>
    public static bool IsWeaponDamage(this HealthChangeSource source) =>
        source.IsDirectWeaponDamage() || source is PoisonWeaponDamage or LightningWeaponDamage;

    /// <summary>The blow itself, which is shown only when the weapon or missile arrives.</summary>
    public static bool IsDirectWeaponDamage(this HealthChangeSource source) =>
        Known(source) is WeaponDamage or FirstStrikeWeaponDamage or WeaponAreaDamage or CriticalWeaponDamage;

    static HealthChangeSource Known(HealthChangeSource healthChangeSource) =>
        Enum.IsDefined(healthChangeSource) ? healthChangeSource : throw new ArgumentOutOfRangeException(nameof(healthChangeSource));
}
