using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.GameData.Tuning;

namespace Vantor.Hero.Items;

/// <summary>
/// The only maker of items: exact ones for the save, random ones for loot and shops. A shop's stock comes from its seed,
/// so every roll makes all of its draws, also those whose result it doesn't need.
/// </summary>
public sealed class ItemFactory
{
    static readonly Cached<Dictionary<int, ItemDefinition[]>> Catalogue = new(ReadCatalogue);

    readonly Dictionary<int, ItemDefinition[]> _byLevel = Catalogue.Value;
    Random _random = StaticRandom.Shared;

    ItemFactory() { }

    /// <summary>A new factory that draws from the game's shared generator.</summary>
    public static ItemFactory FromCSV() => new();

    /// <summary>From now on this factory makes the same items as every other with this seed.</summary>
    public void SetRandomSeed(int seedValue) => _random = new Random(seedValue);

    public T GetDefinition<T>(int powerLevel) where T : ItemDefinition => _byLevel[powerLevel].OfType<T>().First();

    public ItemDefinition GetDefinition(ItemType kind, int powerLevel) => DefinitionsAt(powerLevel).First(definition => definition.Kind == kind);

    /// <summary>With exactly these affixes, whether or not such an item could be rolled.</summary>
    public T CreateItemForPowerLevel<T>(int powerLevel, AffixFlags affixes) where T : Item =>
        _byLevel[powerLevel].Select(definition => definition.CreateItem(affixes)).OfType<T>().First();

    public Item Loot(int powerLevel) => Loot(powerLevel, Tweakable.Instance.LootItemRaritiesForDrops);

    /// <summary>A random item of about the target level.</summary>
    public Item Loot(
        int targetPowerLevel, IReadOnlyList<RarityOdds> rarityOdds, Type? specificDefinitionType = null, bool forceTargetPowerLevel = false)
    {
        int drawnLevel = PowerLevelDropRate.PickPowerLevel(targetPowerLevel, _random);
        Rarity rarity = rarityOdds[rarityOdds.Select(entry => (float)entry.Odds).PickWeightedRandomIndex(_random)].Rarity;
        return LootWithPowerLevelAndRarity(forceTargetPowerLevel ? targetPowerLevel : drawnLevel, rarity, specificDefinitionType);
    }

    /// <summary>Of any kind, unless a type of definition is asked for and the level has one.</summary>
    public Item LootWithPowerLevelAndRarity(int powerLevel, Rarity rarity, Type? specificDefinitionType = null)
    {
        ItemDefinition[] definitions = DefinitionsAt(powerLevel);
        ItemDefinition drawn = definitions.RandomPick(_random);
        return CreateLootItemForDefinition(definitions.FirstOrDefault(definition => definition.GetType() == specificDefinitionType, drawn), rarity);
    }

    public Item CreateLootItemForDefinition(ItemDefinition definition, Rarity rarity) =>
        definition.CreateItem(AffixRoller.Roll(definition, rarity, _random));

    /// <summary>Nothing is made for a level that no hero can reach.</summary>
    ItemDefinition[] DefinitionsAt(int powerLevel) => _byLevel[Math.Clamp(powerLevel, 1, XpLevelRecord.LastLevel)];

    static Dictionary<int, ItemDefinition[]> ReadCatalogue()
    {
        List<ItemDefinition> rows = [];
        void Read<T>(ItemType kind) where T : ItemDefinition =>
            VantorGameData.GetRecordsCustom<T>($"item_specs - {kind}", rows.Add, VantorGameData.WithOptionalColumns);

        Read<SwordDefinition>(ItemType.Sword);
        Read<PlateDefinition>(ItemType.Plate);
        Read<VestDefinition>(ItemType.Vest);
        Read<CapeDefinition>(ItemType.Cape);
        Read<BowDefinition>(ItemType.Bow);
        Read<StaffDefinition>(ItemType.Staff);
        Read<RingDefinition>(ItemType.Ring);
        Read<BootsDefinition>(ItemType.Boots);
        return rows.GroupBy(row => row.PowerLevel).ToDictionary(level => level.Key, level => level.ToArray());
    }
}
