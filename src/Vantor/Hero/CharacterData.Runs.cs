using System.Globalization;
using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;
using Vantor.Hero.Pets;
using Vantor.Hero.Quests;
using Vantor.Hero.Trades;

namespace Vantor.Hero;

// A run is one attempt at one quest. What it finds belongs to the run, until a win or an escape collects it.
partial class CharacterData
{
    double _sceneStart;

    public QuestRecord? CurrentDungeonQuest { get; private set; }
    public DungeonAttemptStats CurrentDungeonStats { get; private set; } = new();

    /// <summary>Counts a session, and closes as abandoned the run in which the game was last closed.</summary>
    public void StartNewSession()
    {
        SessionCount++;
        Analytics.TrackNewSession();
        GetAndResetCurrentSceneTimer();
        if (_unfinishedLevelName == "")
            return;

        try
        {
            CurrentDungeonQuest = QuestCollection.GetQuest<QuestRecord>(_unfinishedLevelName);
            FinishDungeon(QuestResult.Abandoned, "GameClosed");
        }
        catch (Exception error)
        {
            // Left open, the run would stop every later start in the same way.
            Logger.LogError($"Failed to handle unfinished quest with ID: {_unfinishedLevelName}");
            Logger.LogWarning(error.Message);
            CloseRun();
        }
    }

    /// <summary>The real seconds of the present stay in the town or a dungeon. The next stay begins now.</summary>
    public float GetAndResetCurrentSceneTimer()
    {
        double seconds = Time.UnscaledElapsed - _sceneStart;
        (_sceneStart, CurrentSceneWasPaused) = (Time.UnscaledElapsed, false);
        return (float)seconds;
    }

    /// <summary>Opens a run of a quest in the log. Doesn't save: a game that dies before the level stands costs the player nothing.</summary>
    public void EnterDungeon(QuestRecord quest)
    {
        QuestProgress entry = EntryOf(quest);
        entry.attemptCount++;
        CurrentDungeonQuest = quest;
        CurrentDungeonStats = new DungeonAttemptStats
        {
            QuestId = quest.Name,
            QuestTrophiesForDifficulty = entry.trophyCountForDifficulty,
            ReviveTokensStartAmount = ReviveTokens,
            SkillRerollTokensStartAmount = SkillRerollTokens,
        };
        CurrentDungeonRandomSeed = int.TryParse(quest.GeneratorSeed, CultureInfo.InvariantCulture, out int seed) ? seed : StaticRandom.Shared.Next();

        bool wasPaused = CurrentSceneWasPaused;
        Analytics.TrackDungeonStart(
            quest, GetAndResetCurrentSceneTimer(), wasPaused, CurrentDungeonRandomSeed, this, entry.trophyCountForDifficulty, entry.attemptCount);
        MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.DungeonStarted);
        MarkTutorialStepSeen(TutorialInstructionStep.QuestStart);
        DungeonAttemptCount++;
        _unfinishedLevelName = quest.Name;
    }

    public void AddLootItems(IEnumerable<LootDrop> drops)
    {
        foreach (LootDrop drop in drops)
            Take(drop);
    }

    public void AddPet(Pet pet) => CurrentDungeonStats.AddPet(pet);

    /// <summary>Moves what the run has found into the hero's bag. Without <paramref name="pets"/> the found pets stay behind.</summary>
    public (int Coins, List<Item> Items, List<BookRecord> Books, List<Pet>? Pets) CollectAllLootFromCurrentQuest(ItemBag items, Menagerie? pets)
    {
        DungeonAttemptStats run = CurrentDungeonStats;
        items.Collect(run);
        UnseenLootItems.AddRange(run.LootItems);
        UnseenBooks.UnionWith(run.LootBooks);
        foreach (BookRecord book in run.LootBooks)
            AddBook(book);
        AddCoins(run.CoinsCollected, "CollectedFromLevel");
        if (pets != null)
        {
            pets.Collect(run);
            UnseenPets.AddRange(run.LootPets);
            foreach (Pet pet in run.LootPets)
                Analytics.TrackPetInteraction(this, "Found", pet.Name, pet.PowerLevel, null);
        }
        return (run.CoinsCollected, [.. run.LootItems], [.. run.LootBooks], pets is null ? null : [.. run.LootPets]);
    }

    /// <summary>Closes the run and saves its whole outcome at once. Loot that wasn't collected before is lost.</summary>
    public void FinishDungeon(QuestResult result, string reason) => PlayerState.SaveAsOne(() =>
    {
        QuestRecord? quest = CurrentDungeonQuest;
        QuestProgress? entry = quest is null ? null : EntryOf(quest);
        bool isWon = result == QuestResult.Succeeded, wasPaused = CurrentSceneWasPaused;
        CurrentDungeonStats.FinalHealth = Health;
        if (isWon)
        {
            DungeonsCompleted++;
            MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.DungeonFinished);
        }
        Analytics.TrackDungeonFinished(isWon, reason, CurrentDungeonStats, quest, DungeonAttemptCount, GetAndResetCurrentSceneTimer(), wasPaused,
            CurrentDungeonRandomSeed, this, entry?.attemptCount ?? 0);

        if (isWon)
            entry?.taskCompleted = true;
        else if (result != QuestResult.Escaped && quest is DynamicQuestRecord)
            LoseQuest(quest);
        CloseRun();
    });

    void LoseQuest(QuestRecord quest)
    {
        QuestProgress entry = EntryOf(quest);
        int trophies = GetRewardsForQuest(entry).LoseTrophies;
        RemoveFromLog(entry);
        if (trophies != 0)
            AddTrophies(trophies, "QuestLost");
        Analytics.TrackQuestEnd(quest, false, entry.attemptCount - 1, entry.trophyCountForDifficulty);
    }

    void CloseRun() => (CurrentDungeonQuest, CurrentDungeonStats, _unfinishedLevelName) = (null, new DungeonAttemptStats(), "");

    void Take(LootDrop drop)
    {
        switch (drop)
        {
            case LootDropHealth potion:
                AddHealth(potion.Health);
                break;
            case LootDropMana potion:
                AddMana(potion.Mana);
                break;
            case LootDropItem found:
                CurrentDungeonStats.AddLoot(found.Item);
                break;
            case LootDropCoins found:
                CurrentDungeonStats.AddCoins(found.Coins);
                break;
            case LootDropBook found:
                CurrentDungeonStats.AddBook(found.Book);
                break;
            case LootDropDamageBuff buff:
                CurrentDungeonStats.DamageBuff += buff.Damage;
                break;
            case LootDropAttackSpeedBuff buff:
                CurrentDungeonStats.AttackSpeedBuff += buff.AttackSpeed;
                break;
            default:
                throw new NotImplementedException($"Loot type not implemented! {drop.GetType().Name}");
        }
    }
}
