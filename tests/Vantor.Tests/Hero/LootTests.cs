using Vantor.Combat;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;
using Vantor.Hero.Trades;
using Vantor.Prototypes;

namespace Vantor.Tests.Hero;

public sealed class LootTests : HeroTest
{
    static EnemyRecord Enemy => EnemyRecord.FromCSV()[0] with { LootDropMultiplier = 1 };
    static EnemyRecord Pauper => Enemy with { LootDropMultiplier = 0 };

    [Theory]
    [InlineData(2, 0, 0, 1, 1)]
    [InlineData(5, 1, 1, 2, 3)]
    [InlineData(8, 1, 3, 4, 7)]
    [InlineData(1, 0, 0, 0, 0)]
    [InlineData(0, 0, 0, 0, 0)]
    public void The_first_run_spreads_its_boots_and_its_sword_over_the_enemies(int enemies, int bootsFrom, int bootsTo, int swordFrom, int swordTo)
    {
        List<(int Enemy, Item Item)> found = [];
        for (int run = 0; run < 50; run++)
        {
            var loot = new LootGenerator(Hero, enemies);
            for (int enemy = 0; enemy < 10; enemy++)
                found.AddRange(loot.GetLootDropsForEnemy(Pauper, 1).Select(drop => (enemy, ((LootDropItem)drop).Item)));
        }

        int[] boots = [.. found.Where(drop => drop.Item is Boots).Select(drop => drop.Enemy)];
        int[] swords = [.. found.Where(drop => drop.Item is Sword).Select(drop => drop.Enemy)];
        Assert.Equal((50, bootsFrom, bootsTo), (boots.Length, boots.Min(), boots.Max()));
        Assert.Equal((50, swordFrom, swordTo), (swords.Length, swords.Min(), swords.Max()));
    }

    [Fact]
    public void A_scripted_book_that_the_hero_owns_is_left_out()
    {
        new SampleHero { RunsWon = 1 }.Create();
        Assert.Contains(new LootDropBook(BookRecord.GetBookRecord(MasteryType.Heal, 1)), new LootGenerator(Hero, 0).GetLootDropsForEnemy(Pauper, 1));

        Hero.AddMasteryDiscovery(MasteryType.Heal, 1);

        Assert.IsType<LootDropItem>(Assert.Single(new LootGenerator(Hero, 0).GetLootDropsForEnemy(Pauper, 1)));
    }

    [Fact]
    public void A_scripted_run_rolls_no_items_unless_a_chest_promises_one()
    {
        var loot = new LootGenerator(Hero, 4);

        Assert.Equal(2, Kill(loot, 200).Count(drop => drop is LootDropItem or LootDropBook or LootDropMana));
        Assert.IsType<LootDropCoins>(Assert.Single(loot.GetLootDropsForChest([], false)));
        Assert.Equal(1, ItemIn(loot.GetLootDropsForChest(null, true)).Definition.PowerLevel);
        Assert.Equal(Rarity.Legendary, ItemIn(loot.GetLootDropsForChest([new(Rarity.Legendary, 1)], false)).Rarity);
    }

    [Fact]
    public void Each_enemy_of_a_group_drops_less()
    {
        new SampleHero { RunsWon = 20 }.Create();

        Assert.InRange(Kill(new(Hero, 4), 2000, groupOf: 1).OfType<LootDropCoins>().Count(), 540, 660);
        Assert.InRange(Kill(new(Hero, 4), 2000, groupOf: 4).OfType<LootDropCoins>().Count(), 250, 350);
    }

    [Fact]
    public void No_book_drops_twice_even_when_everything_drops()
    {
        SampleHero.Veteran.Create();
        SimulationDebugOptions.Instance.ForceAlwaysLoot = true;

        LootDrop[] drops = Kill(new(Hero, 4), 20);

        Assert.Equal(Hero.GetAvailableBooks(), drops.OfType<LootDropBook>().Select(drop => drop.Book).OrderBy(book => book.MasteryType));
        Assert.Equal(20, drops.OfType<LootDropMana>().Count());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void On_the_last_level_everything_that_is_found_or_sold_can_be_worn(int runsWon)
    {
        new SampleHero { Level = XpLevelRecord.LastLevel, RunsWon = runsWon, Masteries = 1 }.Create();
        SimulationDebugOptions.Instance.ForceAlwaysLoot = true;

        Item[] made = [.. Kill(new(Hero, 4), 200).OfType<LootDropItem>().Select(drop => drop.Item),
            .. EquipmentStock.Build(Hero, Tweakable.Instance.Shop.RarityCostFactor).Select(offer => offer.Goods)];

        Assert.True(made.Length > 6);
        Assert.All(made, item => Assert.True(Hero.CanEquip(item)));
    }

    static LootDrop[] Kill(LootGenerator loot, int enemies, int groupOf = 1) =>
        [.. Enumerable.Range(0, enemies).SelectMany(_ => loot.GetLootDropsForEnemy(Enemy, groupOf))];

    static Item ItemIn(List<LootDrop> drops) => Assert.IsType<LootDropItem>(Assert.Single(drops)).Item;
}
