extern alias older;

using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero.Items;
using static Vantor.Combat.AffixFlags;
using Legacy = older::Vantor.Model;

namespace Vantor.Tests.Hero;

public sealed class ItemTests : HeroTest
{
    [Theory]
    [InlineData(ItemType.Sword, 4, CriticalHit | HealthBonus, "Fine Blade of Healing", Rarity.Epic)]
    [InlineData(ItemType.Sword, 2, CriticalHit | AttackStun | LightningAttack, "Stunning Lightning Edge", Rarity.Legendary)]
    [InlineData(ItemType.Plate, 3, None, "Common Plate", Rarity.Common)]
    [InlineData(ItemType.Cape, 1, HealthPerHit | ManaPerHit, "Cloak of Magic", Rarity.Epic)]
    [InlineData(ItemType.Ring, 1, SkillBonusBash | HealthBonus | SkillBonusToxicology, "Ring of Observance", Rarity.Epic)]
    [InlineData(ItemType.Boots, 1, Dodge, "Boots of Evasion", Rarity.Common)]
    public void Name_and_rarity_follow_from_the_affixes(ItemType kind, int level, AffixFlags affixes, string name, Rarity rarity)
    {
        Item item = Factory.GetDefinition(kind, level).CreateItem(affixes);

        Assert.Equal((name, rarity), (item.GetName(), item.Rarity));
    }

    [Fact]
    public void Boots_say_how_often_they_dodge() => Assert.EndsWith(
        "<color=red>4</color>% to Dodge attacks", new Boots(new(1, 0, 0, new() { DodgeChance = 4 }), Dodge).GetAffixesDescriptions().Single());

    [Fact]
    public void A_weapon_is_worth_its_damage_per_second_and_describes_its_affixes()
    {
        var values = new AffixesSpec { CriticalHitChance = 7.5f, LightningAttackDamage = 9 };

        var staff = new Staff(new StaffDefinition(3, 5, 4, 0.5f, 1, 0, 0, values), LightningAttack | CriticalHit);

        Assert.Equal(8, staff.BaseValue);
        Assert.Equal(("Items/MagicStaff_01_Epic", "Items/WeaponPrefabs/Magic_Staff_01_Epic"), (staff.SpriteName, staff.PrefabName));
        Assert.Equal(
            [
                "<sprite name=\"Critical\" color=#005B12> <color=red>7.5</color>% chance of damage x3",
                "<sprite name=\"Lightning\" color=#005B12> 20% chance of <color=red>9</color> lightning damage to 3 targets",
            ],
            staff.GetAffixesDescriptions());
    }

    [Fact]
    public void Every_roll_has_its_rarity_a_picture_and_only_affixes_that_it_can_describe()
    {
        foreach (ItemType kind in Enum.GetValues<ItemType>())
        {
            AffixFlags seen = None;
            for (int roll = 0; roll < 240; roll++)
            {
                var rarity = (Rarity)(roll % 4);
                Item item = Factory.CreateLootItemForDefinition(Factory.GetDefinition(kind, 1 + roll / 4), rarity);

                Assert.Equal(rarity, item.Rarity);
                Assert.NotNull(Sprites.Find(item.SpriteName));
                Assert.Equal(BitOperations.PopCount((uint)item.AffixFlags), item.GetAffixesDescriptions().Count());
                Assert.InRange(BitOperations.PopCount((uint)item.AffixFlags & 0x1C000), 0, 1);
                Assert.True(item is not Boots || item.AffixFlags.HasFlag(Dodge));
                seen |= item.AffixFlags;
            }
            Assert.Equal(Factory.GetDefinition(kind, 1).PossibleAffixes, seen);
        }
    }

    [Fact]
    public void One_seed_gives_one_stock_and_a_forced_level_shifts_none_of_its_draws()
    {
        RarityOdds[] odds = [new(Rarity.Common, 1), new(Rarity.Legendary, 1)];
        Item[] Stock(int seed, bool isForced)
        {
            ItemFactory factory = Factory;
            factory.SetRandomSeed(seed);
            return [.. Enumerable.Range(0, 30).Select(_ => factory.Loot(12, odds, null, isForced))];
        }

        Assert.Equal(Stock(7, false).Select(item => item.ToString()), Stock(7, false).Select(item => item.ToString()));
        Assert.NotEqual(Stock(7, false).Select(item => item.ToString()), Stock(8, false).Select(item => item.ToString()));
        Assert.Equal(Stock(7, false).Select(item => (item.Kind, item.AffixFlags)), Stock(7, true).Select(item => (item.Kind, item.AffixFlags)));
        Assert.All(Stock(7, true), item => Assert.Equal(12, item.Definition.PowerLevel));
        Assert.IsType<Cape>(Factory.LootWithPowerLevelAndRarity(5, Rarity.Rare, typeof(CapeDefinition)));
    }

    [Theory]
    [InlineData(1, 2, 2)]
    [InlineData(20, 17, 21)]
    [InlineData(60, 57, 60)]
    public void Loot_lies_around_the_level_but_above_the_first_and_within_the_sheets(int level, int lowest, int highest)
    {
        int[] levels = [.. Enumerable.Range(0, 200).Select(_ => Factory.Loot(level).Definition.PowerLevel)];

        Assert.Equal((lowest, highest), (levels.Min(), levels.Max()));
    }

    [Fact]
    public void The_older_model_agrees_with_the_present_one()
    {
        Sword present = Make<Sword>(4, CriticalHit | HealthBonus);
        Legacy.AffixFlags affixes = Legacy.AffixFlags.HealthBonus | Legacy.AffixFlags.CriticalHit;

        var older = new Legacy.Sword(new(present.MinDamage, present.MaxDamage, 1, present.AttackCooldown, 4, 0, 0, new()), affixes);

        Assert.Equal(
            (present.GetName(), present.Rarity, present.BaseValue, present.SpriteName, present.PrefabName),
            (older.GetName(), older.Rarity, older.BaseValue, older.SpriteName, older.PrefabName));
        Assert.Equal([Legacy.AffixFlags.CriticalHit, Legacy.AffixFlags.HealthBonus], Legacy.AffixExtensions.AsEnumerable(affixes));
        Assert.Equal(2, Legacy.AffixExtensions.GetCount(affixes));
    }
}
