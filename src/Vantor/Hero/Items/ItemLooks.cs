/*
 * Derives an item's looks from its kind and affix flags alone. RarityWith counts the flags; the
 * constructors of Item and Weapon pass that rarity to SpriteName and PrefabName, which join it to
 * the kind's entry in Looks. Name splits the flags and asks WordOf for each one's word and place.
 * A new kind needs an entry in Looks, or the lookups throw.
 */
using CorvaneCore.SystemExtensions;
using Vantor.Combat;
using Vantor.GameData;
using static Vantor.Combat.AffixFlags;

namespace Vantor.Hero.Items;

/// <summary>How an item presents itself, by its kind and its affixes: rarity, name, picture and model.</summary>
static class ItemLooks
{
    enum Place { First, Second, Suffix }

    /// <summary>
    /// Model stays empty for kinds that aren't weapons, since only the Weapon constructor asks for
    /// a prefab name.
    /// </summary>
    sealed record Look(string[] Nouns, string Picture, string Model = "");

    static readonly Dictionary<ItemType, Look> Looks = new()
    {
        [ItemType.Sword] = new(["Sword", "Blade", "Edge"], "Sword_Curved_01", "Sword_Curved_01"),
        [ItemType.Bow] = new(["Bow"], "Bow_01", "Bow_01"),
        [ItemType.Staff] = new(["Staff", "Cane"], "MagicStaff_01", "Magic_Staff_01"),
        [ItemType.Plate] = new(["Breastplate", "Plate"], "Plate_01"),
        [ItemType.Vest] = new(["Studded Vest", "Vest"], "Vest_01"),
        [ItemType.Cape] = new(["Cape", "Cloak", "Mantle"], "Cape_01"),
        [ItemType.Ring] = new(["Ring"], "Ring_01"),
        [ItemType.Boots] = new(["Boots"], "Boots_01"),
    };

    /// <summary>Rings and boots have no value of their own, so even common ones carry an affix.</summary>
    public static Rarity RarityWith(this ItemType kind, AffixFlags affixes) =>
        (Rarity)(affixes.GetFlagsCount() - (kind is ItemType.Ring or ItemType.Boots ? 1 : 0));

    /// <summary>
    /// The rarity's enum name ends the path, as in "Items/Bow_01_Legendary", so renaming a rarity
    /// also changes which picture is looked up.
    /// </summary>
    public static string SpriteName(this ItemType kind, Rarity rarity) => $"Items/{Looks[kind].Picture}_{rarity}";

    public static string PrefabName(this ItemType kind, Rarity rarity) => $"Items/WeaponPrefabs/{Looks[kind].Model}_{rarity}";

    /// <summary>Such as "Fine Poison Blade of Healing". Where two affixes want one place, the higher bit gets it.</summary>
    public static string Name(this ItemType kind, int powerLevel, AffixFlags affixes)
    {
        string[] nouns = Looks[kind].Nouns;
        // A ring with one affix has the same rarity as a sword with none, but only the item
        // without affixes is called "Common".
        string first = "", second = affixes == None ? "Common " : "", suffix = "";
        foreach ((string word, Place place) in affixes.AsEnumerableFlags().Select(WordOf))
        {
            if (place == Place.First)
                first = word + " ";
            else if (place == Place.Second)
                second = word + " ";
            else
                suffix = " of " + word;
        }
        // The level picks the noun in turn: a sword of level 4 gives 4 % 3 = 1, "Blade".
        return first + second + nouns[powerLevel % nouns.Length] + suffix;
    }

    /// <summary>
    /// Affixes that share an arm read alike. One without an arm makes Name throw.
    /// </summary>
    static (string Word, Place Place) WordOf(AffixFlags affix) => affix switch
    {
        CriticalHit => ("Fine", Place.First),
        AttackStun => ("Stunning", Place.First),
        FirstStrikeDamageBonus => ("Sharp", Place.First),
        AttackSpeedBonus => ("Quick", Place.First),
        LightningDefense => ("Grounding", Place.First),
        FirstStrikeAllStun => ("Blinding", Place.First),
        FirstStrikeAreaDamage => ("Chaotic", Place.First),
        FirstStrikePoison => ("Poison", Place.Second),
        LightningAttack => ("Lightning", Place.Second),
        HealthBonus or HealthPerHit => ("Healing", Place.Suffix),
        DamageBonus or SwordDamageBonus => ("Power", Place.Suffix),
        Dodge => ("Evasion", Place.Suffix),
        ManaPerHit => ("Magic", Place.Suffix),
        BowDamageBonus => ("Accuracy", Place.Suffix),
        StaffDamageBonus or SkillBonusBash => ("Force", Place.Suffix),
        SkillBonusLockpick => ("Dexterity", Place.Suffix),
        SkillBonusToxicology => ("Observance", Place.Suffix),
        _ => throw new NotImplementedException($"Unsupported affix: {affix}"),
    };
}
