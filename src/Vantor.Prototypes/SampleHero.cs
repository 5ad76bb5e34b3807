using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;

namespace Vantor.Prototypes;

/// <summary>
/// A hero for a test or a test scene, described in a line: <c>new SampleHero { Level = 12, Weapon = ItemType.Bow, Pet = PetType.Tiger }.Create()</c>.
/// The same description always gives the same items.
/// </summary>
public sealed record SampleHero
{
    const string Reason = "Sample";

    /// <summary>Ten hours in, with something to show on every screen.</summary>
    public static SampleHero Veteran { get; } = new()
    {
        Level = 20,
        Trophies = 260,
        Coins = 4200,
        Tokens = 3,
        RunsWon = 75,
        Rarity = Rarity.Epic,
        HasBootsAndRing = true,
        Masteries = 2,
        Pet = PetType.Tiger,
        OtherPets = [PetType.Dragon, PetType.Phoenix],
        SpareItems = 14,
        Stock = 6,
        QuestSlots = 5,
    };

    public int Level { get; init; } = 1;
    public int Trophies { get; init; }
    public int Coins { get; init; }
    public int Avatar { get; init; }

    /// <summary>Of each of the five kinds, beside those that the levels paid.</summary>
    public int Tokens { get; init; }

    /// <summary>The first runs have scripted loot and no traps; later ones have everything.</summary>
    public int RunsWon { get; init; }

    public ItemType Weapon { get; init; } = ItemType.Sword;
    public ItemType Armor { get; init; } = ItemType.Plate;
    public bool HasBootsAndRing { get; init; }

    /// <summary>Of all that is worn, which has the hero's level.</summary>
    public Rarity Rarity { get; init; }

    /// <summary>The level to which all ten masteries are raised. From 1 on the hero knows every spell.</summary>
    public int Masteries { get; init; }

    /// <summary>The pet that comes along. Pets have the hero's level.</summary>
    public PetType? Pet { get; init; }

    public IReadOnlyList<PetType> OtherPets { get; init; } = [];

    /// <summary>Random loot in the bag.</summary>
    public int SpareItems { get; init; }

    /// <summary>How many of every fish and bait the hero has.</summary>
    public int Stock { get; init; }

    /// <summary>How many of the slots that the trophies unlock are claimed, each with a quest.</summary>
    public int QuestSlots { get; init; }

    /// <summary>Otherwise the intro and all lessons are behind the hero.</summary>
    public bool IsNewPlayer { get; init; }

    /// <summary>Replaces the hero of the running game by this one, at full health and never saved.</summary>
    public CharacterData Create()
    {
        PlayerState.InitialiseWithoutPersistence();
        return Apply();
    }

    /// <summary>Turns the running game's new hero into this one, wherever that hero is saved.</summary>
    public CharacterData Apply()
    {
        CharacterData hero = PlayerState.CharacterData;
        PassTime(hero);
        Learn(hero);
        Dress(hero);
        FillPockets(hero);
        hero.AddHealth(hero.GetCombatSpec(isPetAlive: true).MaxHealth - hero.Health);
        hero.AddMana(hero.BaseMana - hero.Mana);
        return hero;
    }

    void PassTime(CharacterData hero)
    {
        if (!IsNewPlayer)
        {
            hero.SelectAvatar(Avatar);
            hero.MarkFirstLaunchComplete();
            hero.TutorialCompleted = hero.NewPlayerFunnelCompleted = true;
        }
        for (int run = 0; run < RunsWon; run++)
            hero.FinishDungeon(Hero.Quests.QuestResult.Succeeded, Reason);
        hero.AddLevels(Level - 1);
        if (Trophies > 0)
            hero.AddTrophies(Trophies, Reason);
        while (hero.QuestSlotClaimedCount < Math.Min(QuestSlots, hero.QuestSlotAvailableCount))
            hero.ClaimQuestSlot();
    }

    void Learn(CharacterData hero)
    {
        foreach (MasteryType mastery in Enum.GetValues<MasteryType>())
        {
            int missing = Math.Max(Masteries, mastery.ToString() == Weapon.ToString() ? 1 : 0) - hero.GetMasteryLevel(mastery);
            if (missing <= 0)
                continue;
            hero.AddMasteryDiscovery(mastery, missing);
            hero.AddMasteryLevel(mastery, missing);
        }
    }

    void Dress(CharacterData hero)
    {
        ItemFactory factory = ItemFactory.FromCSV();
        factory.SetRandomSeed(Level);
        ItemType[] worn = HasBootsAndRing ? [Weapon, Armor, ItemType.Boots, ItemType.Ring] : [Weapon, Armor];
        PlayerState.DebugBag.Items.Clear();
        PlayerState.DebugBag.Items.AddRange(worn.Select(kind => factory.CreateLootItemForDefinition(factory.GetDefinition(kind, Level), Rarity)));
        PlayerState.DebugBag.Items.ForEach(item => hero.Equip(item, equippedByPlayer: false));
        PlayerState.DebugBag.Items.AddRange(Enumerable.Range(0, SpareItems).Select(_ => factory.Loot(Level)));

        PetType[] pets = Pet is { } companion ? [companion, .. OtherPets] : [.. OtherPets];
        PlayerState.DebugBag.Pets.AddRange(pets.Select(species => Hero.Pets.Pet.CreatePet(species, Level)!));
        if (Pet != null)
            hero.EquipPet(PlayerState.Pets[0], equippedByPlayer: false);
    }

    void FillPockets(CharacterData hero)
    {
        hero.AddCoins(Coins, Reason);
        hero.AddReviveTokens(Tokens, Reason);
        hero.AddQuestSpeedupTokens(Tokens, Reason);
        hero.AddShopRefreshTokens(Tokens, Reason);
        hero.AddDungeonEscapeTokens(Tokens, Reason);
        hero.AddSkillRerollTokens(Tokens, Reason);
        if (Stock == 0)
            return;
        foreach (FishRecord fish in FishRecord.GetAllFishes())
            PlayerState.DebugBag.Fishes[fish] = Stock;
        foreach (BaitRecord bait in BaitRecord.FromCSV())
            PlayerState.DebugBag.Baits[bait] = Stock;
    }
}
