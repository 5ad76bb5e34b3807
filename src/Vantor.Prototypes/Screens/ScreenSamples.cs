using CorvaneCore.Random;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;
using Vantor.Hero.Trades;

namespace Vantor.Prototypes.Screens;

/// <summary>What the scenes of several screens show. Belongings go into the lists of the running game, which is never saved.</summary>
static class ScreenSamples
{
    const string Reason = "Debug";

    static Random Dice => StaticRandom.Shared;

    /// <summary>A sword with every affix that weapons and armor can have, which no loot ever is.</summary>
    public static Sword SwordOfAllAffixes
    {
        get
        {
            var numbers = new AffixesSpec
            {
                CriticalHitChance = 20,
                FirstStrikePoisonDamage = 8,
                AttackStunChance = 9,
                FirstStrikeDamageBonus = 200,
                HealthBonus = 15,
                AttackSpeedBonus = 999,
                LightningAttackDamage = 999,
                DamageBonus = 999,
                HealthPerHit = 2,
                DodgeChance = 20,
                LightningDefenseDamage = 999,
                ManaPerHitChance = 12,
                FirstStrikeAllStunChance = 4,
                FirstStrikeAreaDamage = 50,
            };
            AffixFlags all = Enum.GetValues<AffixFlags>().Where(affix => affix <= AffixFlags.FirstStrikeAreaDamage).Aggregate((a, b) => a | b);
            return new(new SwordDefinition(0, 0, 0, 0, 0, 0, 0, numbers), all);
        }
    }

    public static CharacterData NewHero(int levels = 0, int trophies = 0)
    {
        CharacterData hero = VantorEditorUtils.CreateCharacterInstance();
        hero.AddLevels(levels);
        if (trophies > 0)
            hero.AddTrophies(trophies, Reason);
        return hero;
    }

    public static CharacterData HeroWithGearOfLevel10() => VantorEditorUtils.CreateCharacterInstance<Cape>(powerLevel: 10);

    /// <summary>Somewhere within his level, skilled with sword and bow, and still in the gear of his first day.</summary>
    public static CharacterData HeroWith25Levels(int trophies = 0)
    {
        CharacterData hero = VantorEditorUtils.CreateCharacterInstance<Cape>(powerLevel: 1);
        hero.AddLevels(25);
        if (trophies > 0)
            hero.AddTrophies(trophies, Reason);
        hero.AddXp((int)(float.Lerp(0.1f, 0.9f, Dice.NextSingle()) * XpLevelRecord.GetLevel(25).XpForLevel), Reason);
        MasteryType[] skills = [MasteryType.Sword, MasteryType.Bow];
        Array.ForEach(skills, skill => hero.AddMasteryDiscovery(skill, 1));
        Array.ForEach(skills, skill => hero.AddMasteryLevel(skill, 1));
        return hero;
    }

    /// <summary>That hero with a full bag, three pets and a hundred fish.</summary>
    public static CharacterData Collector()
    {
        CharacterData hero = HeroWith25Levels();
        PlayerState.DebugBag.Items.Clear();
        PlayerState.DebugBag.Items.AddRange([hero.Weapon, hero.Armor, .. Loot(count: 31, highestLevel: 30)]);
        Pet[] pets = [Pet.CreatePet(PetType.Tiger, 1)!, Pet.CreatePet(PetType.Dragon, 2)!, Pet.CreatePet(PetType.Phoenix, 3)!];
        PlayerState.DebugBag.Pets.AddRange(pets);
        hero.EquipPet(pets[1], equippedByPlayer: false);
        hero.UnseenPets.Add(pets[2]);
        foreach (FishRecord fish in Enumerable.Range(0, 100).Select(_ => FishRecord.RandomPick()))
            PlayerState.DebugBag.Fishes[fish] = PlayerState.Fishes.GetValueOrDefault(fish) + 1;
        return hero;
    }

    /// <summary>The running game's belongings, traded with this hero's purse. Those of <see cref="PlayerState"/> would charge its own hero.</summary>
    public static (ItemBag Items, Menagerie Pets, FishStock Fishes, BaitStock Baits) BagOf(CharacterData hero)
    {
        var bag = PlayerState.DebugBag;
        return (new(hero, bag.Items), new(hero, bag.Pets), new(hero, bag.Fishes), new(hero, bag.Baits));
    }

    public static List<Item> Loot(int count, int highestLevel)
    {
        ItemFactory factory = ItemFactory.FromCSV();
        return [.. Enumerable.Range(0, count).Select(_ => factory.Loot(Dice.Next(1, highestLevel + 1)))];
    }
}
