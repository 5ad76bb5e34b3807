/*
 * Takes a snapshot of the hero for the report of a run. The Explorer calls Of in its constructor,
 * before play begins, and the numbers are copied, so what he earns or spends later doesn't alter
 * them.
 */
using Vantor.GameData;
using Vantor.Hero;

namespace Vantor.Bot.Runs;

/// <summary>How far the hero has come when he sets out.</summary>
public sealed record Standing
{
    public int Level { get; init; }
    public int Trophies { get; init; }
    public int Coins { get; init; }
    /// <summary>
    /// What he holds and what he has spent: 120 in hand and 300 spent make 420.
    /// </summary>
    public int CoinsEarned { get; init; }
    public int MasteryPointsSpent { get; init; }
    public int MasteryPointsLeft { get; init; }
    public int ReviveTokens { get; init; }
    public int WeaponLevel { get; init; }
    public int WeaponMastery { get; init; }
    public int ArmorLevel { get; init; }
    /// <summary>
    /// Counts the bits set in the flags of what he wears: flags of binary 101 add two.
    /// </summary>
    public int Affixes { get; init; }
    public PetType? Pet { get; init; }
    /// <summary>
    /// Zero without a pet, so read it together with Pet.
    /// </summary>
    public int PetLevel { get; init; }

    public static Standing Of(CharacterData hero, Diary diary) => new()
    {
        Level = hero.XpLevel,
        Trophies = hero.Trophies,
        Coins = hero.Coins,
        CoinsEarned = hero.Coins + diary.CoinsSpent,
        MasteryPointsSpent = diary.MasteryPointsSpent,
        MasteryPointsLeft = Enum.GetValues<MasteryCategory>().Sum(hero.GetMasteryPoints),
        ReviveTokens = hero.ReviveTokens,
        WeaponLevel = hero.Weapon.Definition.PowerLevel,
        WeaponMastery = hero.GetWeaponMastery(hero.Weapon),
        ArmorLevel = hero.Armor.Definition.PowerLevel,
        Affixes = hero.GetEquippedItems().Sum(item => BitOperations.PopCount((ulong)item.AffixFlags)),
        Pet = hero.Pet?.Type,
        PetLevel = hero.Pet?.PowerLevel ?? 0,
    };
}
