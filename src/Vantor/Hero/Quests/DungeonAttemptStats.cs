/*
 * Gathers the loot, coins, altar choices, deeds and sources of health and mana of a single run.
 * Lists and totals grow through the Add methods, AltarSelected and Increment, and the lists and
 * named totals are shown as read-only views of the same collections, so a holder of a view sees
 * later additions. The plain settable numbers are kept by the callers, with no check here. Nothing
 * clears a collection, so each run needs an instance of its own.
 */
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;

namespace Vantor.Hero.Quests;

/// <summary>What one run has found and done so far. It is never saved: the loot becomes the hero's only when it is collected.</summary>
public sealed class DungeonAttemptStats
{
    readonly List<Item> _lootItems = [];
    readonly List<BookRecord> _lootBooks = [];
    readonly List<Pet> _lootPets = [];
    readonly List<AltarStats> _altars = [];
    /// <summary>
    /// Ordered, so that a listing shows names in the order in which they first came up; adding to a
    /// known name keeps its place.
    /// </summary>
    readonly OrderedDictionary<string, int> _healthSources = [], _manaSources = [], _inCombatSpells = [], _outCombatSpells = [];
    readonly Dictionary<ProgressEvent, (int Attempted, int Succeeded)> _progressStats = [];

    public string QuestId { get; set; } = "";
    public int QuestTrophiesForDifficulty { get; set; }
    public int MandatoryDifficulty { get; set; }
    public int TotalDifficulty { get; set; }
    public bool TaskCompleted { get; set; }
    public bool DungeonExitFound { get; set; }
    public int EnemyEncountersInLevel { get; set; }
    public int EscapeCountDuringLevel { get; set; }

    public IReadOnlyList<Item> LootItems => _lootItems;
    public IReadOnlyList<BookRecord> LootBooks => _lootBooks;
    public IReadOnlyList<Pet> LootPets => _lootPets;
    public int CoinsCollected { get; private set; }
    public int LootItemCount => _lootItems.Count;
    public int LootBookCount => _lootBooks.Count;

    /// <summary>The number on the backpack, in which pets don't ride.</summary>
    public int CombinedLootCount => LootItemCount + LootBookCount;

    public int InitialHealth { get; set; }
    public int LowestHealthDuringLevel { get; set; }
    public int FinalHealth { get; set; }
    public int CurrentPetHealth { get; set; }

    public int ReviveTokensStartAmount { get; set; }
    public int ReviveTokensUsed { get; set; }
    public int SkillRerollTokensStartAmount { get; set; }
    public int SkillRerollTokensUsed { get; set; }

    /// <summary>Added to every hit until the run ends.</summary>
    public int DamageBuff { get; set; }

    /// <summary>In percent, until the run ends.</summary>
    public int AttackSpeedBuff { get; set; }

    public int DamageBuffFromAltars { get; set; }
    public int AttackSpeedBuffFromAltars { get; set; }
    public IReadOnlyList<AltarStats> Altars => _altars;

    public IReadOnlyDictionary<string, int> HealthSources => _healthSources;
    public IReadOnlyDictionary<string, int> ManaSources => _manaSources;
    public IReadOnlyDictionary<string, int> InCombatSpellsUsed => _inCombatSpells;
    public IReadOnlyDictionary<string, int> OutCombatSpellsUsed => _outCombatSpells;
    public int PetUsed { get; private set; }

    public int MapOpenedCount { get; set; }
    public int QuestGoalPopupOpenedCount { get; set; }
    public int BackpackOpenedCount { get; set; }
    public int EnemyInfoOpenedCount { get; set; }

    /// <summary>
    /// The sum is taken as a long and then cut to the int range, so it can't wrap round:
    /// 2,147,483,000 coins plus 1,000 become 2,147,483,647. A negative amount takes coins away, and
    /// nothing stops the total at zero.
    /// </summary>
    public void AddCoins(int amount) => CoinsCollected = int.CreateSaturating((long)CoinsCollected + amount);

    public void AddLoot(Item item) => _lootItems.Add(item);

    public void AddBook(BookRecord book) => _lootBooks.Add(book);

    public void AddPet(Pet pet) => _lootPets.Add(pet);

    public void AltarSelected(string option1, string option2, string selection) => _altars.Add(new(option1, option2, selection));

    public void AddHealthSource(string source, int amount) => Add(_healthSources, source, amount);

    public void AddManaSource(string source, int amount) => Add(_manaSources, source, amount);

    public void AddInCombatSpell(string spell) => Add(_inCombatSpells, spell, 1);

    public void AddOutCombatSpell(string spell) => Add(_outCombatSpells, spell, 1);

    public void AddPetSkillUsed() => PetUsed++;

    /// <summary>
    /// Both counts are read before the pair is replaced, so a failure leaves the successes as they
    /// were: (2, 1) becomes (3, 1), while a success makes it (3, 2). An event without an entry
    /// starts from (0, 0).
    /// </summary>
    public void Increment(ProgressEvent type, bool success) =>
        _progressStats[type] = (GetUsedCount(type) + 1, GetSucceededCount(type) + (success ? 1 : 0));

    public int GetUsedCount(ProgressEvent type) => _progressStats.GetValueOrDefault(type).Attempted;

    public int GetSucceededCount(ProgressEvent type) => _progressStats.GetValueOrDefault(type).Succeeded;

    /// <summary>
    /// Sums by name: 5 and then 3 from one source give a single entry of 8. Spells pass an amount
    /// of 1, so their total is the number of uses.
    /// </summary>
    static void Add(OrderedDictionary<string, int> totals, string name, int amount) => totals[name] = totals.GetValueOrDefault(name) + amount;
}
