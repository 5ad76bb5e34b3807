/*
 * Turns worn items, mastery levels and the current run's buffs into the hero's numbers for fights
 * and skill checks. GetCombatSpec gathers them anew on each call; GetHitsPerSecond works out its
 * rate from the result, and Equip trims health and mana to its maximums. Item affixes take two
 * routes: AffixSum totals them over the worn items that carry the flag, while MergeAffixValues
 * picks single values for the spec's AffixesSpec. A new weapon class needs its own arm in both
 * MasteryOfWeapon and GetAffixDamageBonus, which throw for a class they don't know.
 */
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;

namespace Vantor.Hero;

// What equipment, masteries and the run's buffs come to in fights and skill checks.
partial class CharacterData
{
    const int SkillPerMasteryLevel = 10;

    public int LockPickSkill => SkillOf(LockPickMastery) + AffixSum(AffixFlags.SkillBonusLockpick, values => values.SkillBonusLockpick);
    public int ForceDoorSkill => SkillOf(BashMastery) + AffixSum(AffixFlags.SkillBonusBash, values => values.SkillBonusBash);
    public int ToxicologySkill => SkillOf(ToxicologyMastery) + AffixSum(AffixFlags.SkillBonusToxicology, values => values.SkillBonusToxicology);

    /// <summary>
    /// Integer division drops the half: damage 3 to 6 with a bonus of 2 gives 2 + 4 = 6. The run's
    /// DamageBuff isn't counted.
    /// </summary>
    public int GetAverageDamageFromEquipment() => GetAffixDamageBonus() + (Weapon.MinDamage + Weapon.MaxDamage) / 2;

    /// <summary>With all that speeds the hero up, a tiger included.</summary>
    public float GetHitsPerSecond()
    {
        // The flag only decides PetAffix, so the pet's speed is added separately. Bonuses of 0.2
        // and 0.1 with a cooldown of 0.5 give 1.3 / 0.5 = 2.6.
        CombatSpec spec = GetCombatSpec(isPetAlive: true);
        return (1 + spec.AttackSpeedBonus + Pet.GetAttackSpeedBonus()) / spec.AttackCooldown;
    }

    /// <summary>The hero as a fighter, as of now. Later changes don't reach it.</summary>
    public CombatSpec GetCombatSpec(bool isPetAlive)
    {
        // Goes onto both ends of the weapon's range, so 5 to 9 with 3 extra becomes 8 to 12.
        int extraDamage = GetAffixDamageBonus() + CurrentDungeonStats.DamageBuff;
        // In percent, like the run's buff, until both are divided by 100 below: 15 from items and
        // 10 from the buff make 0.25.
        float extraSpeed = AffixSum(AffixFlags.AttackSpeedBonus, values => values.AttackSpeedBonus);
        List<Item> worn = GetEquippedItems();
        return new CombatSpec(
            WeaponMastery: MasteryOfWeapon(),
            BodySize: Tweakable.Instance.CombatBodySize,
            MaxHealth: BaseHealth + Armor.BaseHitPoints + AffixSum(AffixFlags.HealthBonus, values => values.HealthBonus),
            MoveSpeed: Tweakable.Instance.CombatMoveSpeed,
            AttackRange: Weapon.AttackRange,
            AttackCooldown: Weapon.AttackCooldown,
            AttackSpeedBonus: extraSpeed / 100 + CurrentDungeonStats.AttackSpeedBuff / 100f,
            InitialAttackCooldown: 0,
            MaxMana: BaseMana,
            SpellCooldown: PlayerTweakable.Instance.SpellCooldownDuration,
            MinDamage: Weapon.MinDamage + extraDamage,
            MaxDamage: Weapon.MaxDamage + extraDamage,
            HealingEffectPercentage: 1,
            DodgeChance: AffixSum(AffixFlags.Dodge, values => values.DodgeChance),
            AffixFlags: worn.Aggregate(AffixFlags.None, (all, item) => all | item.AffixFlags),
            AffixesSpec: MergeAffixValues(worn),
            IsProjectileAttack: IsProjectileWeapon,
            PetAffix: isPetAlive ? Pet?.Affix : null);
    }

    WeaponMastery MasteryOfWeapon() => Weapon switch
    {
        Sword => new SwordMastery(SwordMastery),
        Bow => new BowMastery(BowMastery, MasteryTweakable.Instance.BowMasteryStunDuration),
        Staff => new StaffMastery(StaffMastery),
        _ => throw new InvalidOperationException($"No CombatMastery for {Weapon.GetType()}"),
    };

    /// <summary>
    /// The switch binds tighter than the plus, so the general bonus counts for each weapon class: 4
    /// general and 3 for swords make 7 with a sword, but 4 with a bow.
    /// </summary>
    int GetAffixDamageBonus() => AffixSum(AffixFlags.DamageBonus, values => values.DamageBonus) + Weapon switch
    {
        Sword => AffixSum(AffixFlags.SwordDamageBonus, values => values.SwordDamageBonus),
        Bow => AffixSum(AffixFlags.BowDamageBonus, values => values.BowDamageBonus),
        Staff => AffixSum(AffixFlags.StaffDamageBonus, values => values.StaffDamageBonus),
        _ => throw new NotImplementedException($"Damage bonus calculation not implemented for weapon type: {Weapon.GetType().Name}"),
    };

    /// <summary>
    /// Sum skips nulls and gives 0 for no items, so an item that has the flag but no value adds
    /// nothing. A total beyond int throws.
    /// </summary>
    int AffixSum(AffixFlags affix, Func<AffixesSpec, int?> value) => ValuesOfItemsWith(affix).Sum(value) ?? 0;

    float AffixSum(AffixFlags affix, Func<AffixesSpec, float?> value) => ValuesOfItemsWith(affix).Sum(value) ?? 0;

    IEnumerable<AffixesSpec> ValuesOfItemsWith(AffixFlags affix) =>
        GetEquippedItems().Where(item => item.AffixFlags.HasFlag(affix)).Select(item => item.Definition.AffixesSpec);

    /// <summary>
    /// Level 1 is the zero point, where these skills start: level 3 gives 20, and level 0 would
    /// give -10.
    /// </summary>
    static int SkillOf(int masteryLevel) => (masteryLevel - 1) * SkillPerMasteryLevel;

    /// <summary>The first item whose sheet has a value gives it, even without carrying the affix: keep stray columns out of the sheets.</summary>
    static AffixesSpec MergeAffixValues(List<Item> worn)
    {
        // Goes in the order of GetEquippedItems, so a weapon's 10 beats a ring's 25. A 0 counts as
        // found; null means that no sheet has a value.
        T? First<T>(Func<AffixesSpec, T?> value) where T : struct =>
            worn.Select(item => value(item.Definition.AffixesSpec)).FirstOrDefault(found => found.HasValue);

        return new AffixesSpec
        {
            CriticalHitChance = First(values => values.CriticalHitChance),
            FirstStrikePoisonDamage = First(values => values.FirstStrikePoisonDamage),
            AttackStunChance = First(values => values.AttackStunChance),
            FirstStrikeDamageBonus = First(values => values.FirstStrikeDamageBonus),
            AttackSpeedBonus = First(values => values.AttackSpeedBonus),
            LightningAttackDamage = First(values => values.LightningAttackDamage),
            HealthPerHit = First(values => values.HealthPerHit),
            LightningDefenseDamage = First(values => values.LightningDefenseDamage),
            ManaPerHitChance = First(values => values.ManaPerHitChance),
            FirstStrikeAllStunChance = First(values => values.FirstStrikeAllStunChance),
            FirstStrikeAreaDamage = First(values => values.FirstStrikeAreaDamage),
        };
    }
}
