/*
 * Lays out a run's scripted drops once, in the constructor, and hands them out enemy by enemy. If
 * there are more rows than enemies, the first enemy gets all drops; otherwise a queue holds one
 * entry per enemy, where null means nothing. Each TakeForNextEnemy call uses up one entry.
 */
using Vantor.GameData;
using Vantor.Hero.Items;

namespace Vantor.Hero.Loot;

/// <summary>The drops that the tables fix for one of a new hero's first runs, spread over the enemies that must be fought.</summary>
sealed class ScriptedLoot
{
    readonly Queue<LootDrop?> _byEnemy = [];
    readonly List<LootDrop> _forFirstEnemy = [];

    public ScriptedLoot(CharacterData hero, int mandatoryEnemyCount, ItemFactory items, Random random)
    {
        var rows = LootGenerator.GetScriptedDropsForCurrentLevel(hero);
        foreach ((int index, NewPlayerScriptedDropRecord row) in rows.Index())
        {
            LootDrop? drop = string.IsNullOrEmpty(row.ItemType) ? BookOf(row, hero) : ItemOf(row, hero, items);
            // The index still moves on, so a skipped row leaves its stretch empty and later drops
            // keep theirs.
            if (drop is null)
                continue;
            if (rows.Count > mandatoryEnemyCount)
                _forFirstEnemy.Add(drop);
            else
                Place(drop, index, enemiesPerDrop: mandatoryEnemyCount / rows.Count, random);
        }
        // Set before the queue drains, so rolled items stay off after the last scripted drop too.
        // It is false when the first enemy gets everything.
        ReplacesRolledItems = _byEnemy.Count > 0;
    }

    /// <summary>The run drops no other items or books.</summary>
    public bool ReplacesRolledItems { get; }

    public List<LootDrop> TakeForNextEnemy()
    {
        List<LootDrop> drops = [.. _forFirstEnemy];
        _forFirstEnemy.Clear();
        if (_byEnemy.TryDequeue(out LootDrop? drop) && drop != null)
            drops.Add(drop);
        return drops;
    }

    /// <summary>Each drop has its own stretch of enemies. The run's very first enemy is spared where there is a choice.</summary>
    void Place(LootDrop drop, int index, int enemiesPerDrop, Random random)
    {
        // With 7 enemies and 2 rows each stretch is 3 long: the first drop lands in slot 1 or 2,
        // the second in 3 to 5, counted from 0.
        int first = index == 0 && enemiesPerDrop >= 2 ? 1 : index * enemiesPerDrop;
        int slot = random.Next(first, (index + 1) * enemiesPerDrop);
        // Stretches don't overlap and come in order, so the queue is never longer than slot here,
        // and the drop lands exactly there.
        while (_byEnemy.Count < slot)
            _byEnemy.Enqueue(null);
        _byEnemy.Enqueue(drop);
    }

    static LootDropBook? BookOf(NewPlayerScriptedDropRecord row, CharacterData hero)
    {
        if (string.IsNullOrEmpty(row.BookType))
            return null;
        MasteryType mastery = Parse<MasteryType>(row.BookType, "Cannot parse book type for scripted loot! input:");
        // No book comes from a row without a level, or once the hero has discovered that level of
        // the mastery.
        return row.BookLevel is { } level && hero.GetMasteryDiscovered(mastery) < level ? new(BookRecord.GetBookRecord(mastery, level)) : null;
    }

    static LootDropItem ItemOf(NewPlayerScriptedDropRecord row, CharacterData hero, ItemFactory items)
    {
        Rarity rarity = Parse<Rarity>(row.ItemRarity, "Cannot parse item rarity for scripted loot! input:");
        ItemType kind = Parse<ItemType>(row.ItemType, "Unknown item type for scripted loot! ");
        // A missing offset counts as 0, and GetDefinition clamps the level to the valid range.
        int level = hero.LootItemTargetLevel + (row.ItemLevelOffset ?? 0);
        return new(items.CreateLootItemForDefinition(items.GetDefinition(kind, level), rarity));
    }

    /// <summary>
    /// Enum.Parse alone would also accept numbers; the name check refuses them and wrong case.
    /// </summary>
    static T Parse<T>(string name, string complaint) where T : struct, Enum =>
        Enum.GetNames<T>().Contains(name) ? Enum.Parse<T>(name) : throw new NotImplementedException(complaint + name);
}
