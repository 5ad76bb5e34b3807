/*
 * Rolls the loot of one run from the hero's state at its start. For an enemy, all options are
 * rolled with their rates, the scripted drops are taken, and each option then passes or fails its
 * own chance; a chest gets a single drop without such a check. Each enemy call uses up a step of
 * the scripted loot and may shrink the pool of books, so it must be made once per defeated enemy.
 */
using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;

namespace Vantor.Hero.Loot;

/// <summary>Decides what the enemies and chests of one run drop. Loot doesn't follow the level's seed: a second try brings other things.</summary>
public sealed class LootGenerator
{
    readonly CharacterData _hero;
    readonly PowerLevelRecord _powerLevel;
    readonly int _lootItemLevel;
    readonly bool _manaEnabled;
    readonly Random _random = new(StaticRandom.Shared.Next());
    /// <summary>
    /// Not seeded here, so items draw from the shared generator and not from _random.
    /// </summary>
    readonly ItemFactory _itemFactory = ItemFactory.FromCSV();
    readonly List<BookRecord> _availableBooks;
    readonly ScriptedLoot _scripted;

    public LootGenerator(CharacterData characterData, int mandatoryEnemyCount)
    {
        _hero = characterData;
        _powerLevel = _hero.PowerLevel;
        // Item level and mana are read once, so a change during the run doesn't affect its loot.
        _lootItemLevel = _hero.LootItemTargetLevel;
        _manaEnabled = _hero.ManaIsAvailable();
        _availableBooks = _hero.GetAvailableBooks();
        _scripted = new ScriptedLoot(_hero, mandatoryEnemyCount, _itemFactory, _random);
    }

    static Tweakable Tuning => Tweakable.Instance;
    static bool AlwaysDrops => SimulationDebugOptions.Instance.ForceAlwaysLoot;

    /// <summary>
    /// A hero who has completed no dungeon gets the rows of level 1.
    /// </summary>
    public static IReadOnlyList<NewPlayerScriptedDropRecord> GetScriptedDropsForCurrentLevel(CharacterData character) =>
        NewPlayerScriptedDropRecord.GetDropsForLevel(character.DungeonsCompleted + 1);

    /// <summary>The scripted drops that are due, then each kind of loot by a chance of its own.</summary>
    public List<LootDrop> GetLootDropsForEnemy(EnemyRecord enemyData, int enemyCountInEncounter)
    {
        // The spread runs the iterator to its end, so all amounts are drawn before the first
        // chance is checked.
        List<(float Rate, LootDrop Drop)> options = [.. GetLootOptionsForEnemy()];
        List<LootDrop> drops = _scripted.TakeForNextEnemy();
        // The two multipliers scale each rate: 1.5 * 0.5 with a rate of 0.2 gives a chance of
        // 0.15. First throws if the table has no row for this enemy count.
        float factor = enemyData.LootDropMultiplier
            * EnemyDifficultyRecord.FromCSV().First(row => row.EnemyCount == enemyCountInEncounter).LootChanceMultiplier;
        foreach ((float rate, LootDrop drop) in options)
        {
            // NextDouble stays below 1, so a chance of 1 or more is certain.
            if (_random.NextDouble() < (AlwaysDrops ? 1 : factor * rate))
                drops.Add(drop);
        }
        // Scripted books leave the pool as well as rolled ones, so that later enemies don't roll
        // them again.
        foreach (LootDropBook drop in drops.OfType<LootDropBook>())
            _availableBooks.Remove(drop.Book);
        return drops;
    }

    /// <summary>Exactly one drop: an item, or coins where the run's items are scripted and the chest promises nothing.</summary>
    public List<LootDrop> GetLootDropsForChest(IReadOnlyList<RarityOdds>? overrideRarityOdds, bool forceMatchPlayerPowerLevel)
    {
        // Odds set for the chest win even in a scripted run; an empty list counts as none.
        if (overrideRarityOdds is { Count: > 0 })
            return [RollItem(overrideRarityOdds, forceMatchPlayerPowerLevel)];
        if (_scripted.ReplacesRolledItems && !forceMatchPlayerPowerLevel)
            return [CreateDefaultCoinDropForChest()];
        return [CreateDefaultItemDrop(forceMatchPlayerPowerLevel)];
    }

    /// <summary>Every drop is rolled, whether or not it will fall.</summary>
    IEnumerable<(float Rate, LootDrop Drop)> GetLootOptionsForEnemy()
    {
        yield return (Tuning.LootDropRateBaseValueHealth, CreateDefaultHealthDrop());
        if (_manaEnabled)
            yield return (Tuning.LootDropRateBaseValueMana, CreateDefaultManaDrop());
        yield return (Tuning.LootDropRateBaseValueCoins, CreateDefaultCoinDrop());
        yield return (Tuning.LootDropRateBaseValueDamageBuff, CreateDefaultDamageBuffDrop());
        yield return (Tuning.LootDropRateBaseValueAttackSpeedBuff, CreateDefaultAttackSpeedBuffDrop());
        // The debug option brings items and books back even in a scripted run.
        if (_scripted.ReplacesRolledItems && !AlwaysDrops)
            yield break;
        yield return (Tuning.LootDropRateBaseValueItem, CreateDefaultItemDrop());
        if (CreateDefaultBookDropIfAvailable() is { } book)
            yield return (Tuning.LootDropRateBaseValueBooks, book);
    }

    LootDropHealth CreateDefaultHealthDrop() => new(Between(_powerLevel.HealthPotionMin, _powerLevel.HealthPotionMax));

    LootDropMana CreateDefaultManaDrop() => new(Between(_powerLevel.ManaPotionMin, _powerLevel.ManaPotionMax));

    LootDropCoins CreateDefaultCoinDrop() => RollCoins(Tuning.LootCoinAmountMultiplierMin, Tuning.LootCoinAmountMultiplierMax);

    LootDropCoins CreateDefaultCoinDropForChest() =>
        RollCoins(Tuning.CoinsPlacedInLevelMultiplierChestMin, Tuning.CoinsPlacedInLevelMultiplierChestMax);

    /// <summary>
    /// Asks the hero anew for each roll, so the buff follows the equipment's average damage at that
    /// time.
    /// </summary>
    LootDropDamageBuff CreateDefaultDamageBuffDrop() => new(Tweakable.DamageBuffNext(_random, _hero.GetAverageDamageFromEquipment()));

    LootDropAttackSpeedBuff CreateDefaultAttackSpeedBuffDrop() => new(Tweakable.AttackSpeedBuffNext(_random));

    LootDropItem CreateDefaultItemDrop(bool atHeroLevel = false) => RollItem(Tuning.LootItemRaritiesForDrops, atHeroLevel);

    LootDropBook? CreateDefaultBookDropIfAvailable() => _availableBooks.Count > 0 ? new(_availableBooks.RandomPick(_random)) : null;

    /// <summary>
    /// The null leaves the kind open. Without atHeroLevel the factory may pick a level near
    /// _lootItemLevel instead of that level itself.
    /// </summary>
    LootDropItem RollItem(IReadOnlyList<RarityOdds> odds, bool atHeroLevel) => new(_itemFactory.Loot(_lootItemLevel, odds, null, atHeroLevel));

    /// <summary>
    /// Both bounds are cut to whole coins: a reward of 50 with shares 0.5 and 1.25 gives 25 to 62.
    /// </summary>
    LootDropCoins RollCoins(float minShare, float maxShare) =>
        new(Between((int)(minShare * _powerLevel.GoldReward), (int)(maxShare * _powerLevel.GoldReward)));

    /// <summary>
    /// Next leaves out its upper bound, so the + 1 lets max itself come up.
    /// </summary>
    int Between(int min, int max) => _random.Next(min, max + 1);
}
