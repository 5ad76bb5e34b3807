/*
 * Keeps the hero and the bag in memory and turns them into two JSON texts, one for each, and back.
 * Save packs the live objects into plain records and hands both texts to the source at once. Load
 * lays the saved hero over the new one, rebuilds the bag with the Unpack overloads, and then
 * brings trackers and quests up to date. What the tables don't allow is adjusted or left out by
 * way of _fit, which InitialiseWithPlayerPrefs consults afterwards to decide whether the save must
 * be copied aside.
 */
using System.Text.Json;
using CorvaneCore.Logging;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;
using Vantor.Hero.Saving;
using Vantor.Hero.Trades;
using static Vantor.Hero.Saving.InventoryWrapper;

namespace Vantor.Hero;

// One hero with the bag, and their way to and from a source.
partial class PlayerState
{
    readonly CharacterData _characterData;
    readonly List<Item> _items;
    readonly List<Pet> _pets = [];
    readonly Dictionary<FishRecord, int> _fishes = [];
    readonly Dictionary<BaitRecord, int> _baits = [];
    readonly ItemBag _itemBag;
    readonly Menagerie _menagerie;
    readonly FishStock _fishStock;
    readonly BaitStock _baitStock;
    readonly ItemFactory _factory = ItemFactory.FromCSV();
    readonly Fitting _fit = new();
    /// <summary>
    /// Not readonly, because ResetPersistentState exchanges it.
    /// </summary>
    IPlayerStateSource _dataSource;

    PlayerState(IPlayerStateSource dataSource)
    {
        // These two are the whole bag of a new hero; a saved inventory replaces them.
        var sword = _factory.CreateItemForPowerLevel<Sword>(1, AffixFlags.None);
        var plate = _factory.CreateItemForPowerLevel<Plate>(1, AffixFlags.None);
        (_dataSource, _items, _characterData) = (dataSource, [sword, plate], new CharacterData(sword, plate));
        (_itemBag, _menagerie) = (new(_characterData, _items), new(_characterData, _pets));
        (_fishStock, _baitStock) = (new(_characterData, _fishes), new(_characterData, _baits));
        Logger.LogDebug($"Equipped: {sword} {plate}");
    }

    void Save()
    {
        // Worn items and pets are saved as a flag on their entry, which Unpack uses to equip them
        // again.
        var inventory = new InventoryWrapper
        {
            Items = [.. _items.Select(item => new ItemDAO(
                item.Kind, item.Definition.PowerLevel, item.AffixFlags, _characterData.IsItemEquipped(item)))],
            Pets = [.. _pets.Select(pet => new PetDAO(
                pet.Type, pet.PowerLevel, pet.Xp, _characterData.IsPetEquipped(pet), [.. pet.FoodRequests.Select(request => request.IsFulfilled)]))],
            Fishes = [.. _fishes.Select(stock => new StockDAO(stock.Key.Id, stock.Value))],
            Baits = [.. _baits.Select(stock => new StockDAO(stock.Key.Id, stock.Value))],
        };
        _dataSource.Write(HeroJson.Write(_characterData), JsonSerializer.Serialize(inventory, HeroJson.Options), CurrentVersion);
    }

    void ResetPersistentState()
    {
        // Clear first: after the exchange the real source would be out of reach. Later saves go to
        // the void source.
        _dataSource.ClearPersistedData();
        _dataSource = new PlayerStateVoidSource();
    }

    /// <summary>
    /// Begin calls this while no state is set, so a save requested meanwhile is only noted as owed.
    /// Exceptions reach TryBegin.
    /// </summary>
    int Load()
    {
        string hero = _dataSource.ReadCharacterDataJson(), inventory = _dataSource.ReadInventoryJson();
        Logger.LogTrace($"Reading character data from persistence:\n{hero}");
        if (hero != "")
        {
            // Overwritten in place, since the trade objects were built with this instance. The
            // hero precedes the bag because unpacking asks it what can be worn.
            HeroJson.Overwrite(_characterData, hero);
            _characterData.FitToTables(_fit);
        }
        if (inventory != "")
        {
            Logger.LogTrace($"Reading inventory data from persistence:\n{inventory}");
            Unpack(JsonSerializer.Deserialize<InventoryWrapper>(inventory, HeroJson.Options) ?? throw new JsonException("The inventory is null."));
        }
        _characterData.OnActiveTrackersDeserialized();
        _characterData.CheckQuestSpawn(questWasUsed: false, questSlotWasClaimed: false);

        int version = hero == "" && inventory == "" ? NoVersion : _dataSource.ReadVersion();
        // True when exactly one half is missing.
        if ((hero == "") != (inventory == ""))
            _fit.LeaveOut(hero == "" ? "It has a bag, but no hero." : "It has a hero, but no bag.");
        if (version > CurrentVersion)
            _fit.LeaveOut($"It is of version {version}, and may hold what this game doesn't know.");
        return version;
    }

    void Unpack(InventoryWrapper inventory)
    {
        // Removes the starting sword and plate; the other collections are still empty.
        _items.Clear();
        foreach (ItemDAO saved in inventory.Items)
            Unpack(saved);

        // Where no saved weapon or armor could be worn, the hero still has the first one on, and so owns it.
        _items.AddRange([.. _characterData.GetEquippedItems().Except(_items)]);

        foreach (PetDAO saved in inventory.Pets)
            Unpack(saved);
        Unpack(inventory.Fishes, FishRecord.Get, _fishes);
        Unpack(inventory.Baits, BaitRecord.Get, _baits);
    }

    void Unpack(ItemDAO saved)
    {
        if (!Enum.IsDefined(saved.type))
        {
            _fit.LeaveOut($"There is no item of kind {saved.type}.");
            return;
        }
        ItemDefinition definition = _factory.GetDefinition(saved.type, _fit.Between(saved.powerLevel, 1, XpLevelRecord.LastLevel));
        Item item = definition.CreateItem(_fit.Change(saved.affixes, definition.Fit(saved.affixes), $"The affixes of a {saved.type}"));
        // Added before the check, so an item that can't be worn is still owned.
        _items.Add(item);
        if (!saved.equipped)
            return;
        if (_characterData.CanEquip(item, out string reason))
            _characterData.Equip(item, equippedByPlayer: false);
        else
            _fit.LeaveOut($"{item} is no longer worn, and stays in the bag: {reason}.");
    }

    void Unpack(PetDAO saved)
    {
        // The pattern fails for an empty list, which is what an unknown species gets.
        if (PetRecord.LevelsOf(saved.type) is not [_, ..] levels)
        {
            _fit.LeaveOut($"There is no pet of kind {saved.type}.");
            return;
        }
        int level = _fit.Between(saved.powerLevel, levels.Min(row => row.PowerLevel), levels.Max(row => row.PowerLevel));
        // The upper bound is included, because a pet on the last level keeps a full bar.
        int xp = _fit.Between(saved.currentXp, 0, PetRecord.Get(saved.type, level).XpToNextLevel);
        bool[]? meals = saved.foodRequests;
        // CreatePet reads three entries, so [true] is padded to [true, false, false]. Null passes
        // through and counts as nothing served.
        if (meals is { Length: < Pet.FoodRequestCount })
        {
            _fit.LeaveOut($"The {saved.type} has only {meals.Length} wishes for food.");
            Array.Resize(ref meals, Pet.FoodRequestCount);
        }

        Pet pet = Pet.CreatePet(saved.type, level, xp, meals)!;
        _pets.Add(pet);
        if (saved.equipped)
            _characterData.EquipPet(pet, equippedByPlayer: false);
    }

    void Unpack<T>(StockDAO[] entries, Func<string, T?> find, Dictionary<T, int> stock) where T : class
    {
        foreach (StockDAO saved in entries)
        {
            // Of two entries with the same id the first one stays, as TryAdd refuses the second.
            if (find(saved.id) is not { } row || !stock.TryAdd(row, _fit.Count(saved.quantity)))
                _fit.LeaveOut($"The stock of '{saved.id}' has no row in the tables, or is there twice.");
        }
    }
}
