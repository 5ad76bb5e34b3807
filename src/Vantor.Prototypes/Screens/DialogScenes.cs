/*
 * Plays the popups of stories, skill checks, altars, the exit portal, found pets and fishing as
 * test scenes. InHall prepares a seeded random source and a plain hero, starts the given dialog in
 * a training hall without awaiting it, and then strikes the scene's keys. Fish does the same at a
 * riverbank with the veteran hero. Popups come from Prefabs.Instance and run on the scene's token,
 * and the dialogs that depend on the hero read it from PlayerState, so the hero has to exist
 * before a dialog starts.
 */
using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.GameData;
using Vantor.Gameplay;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Popups;
using Vantor.Prototypes.Avatars;
using static Vantor.Interface.Dungeon.Dialogs.SkillCheckEntry;

namespace Vantor.Prototypes.Screens;

/// <summary>The dialogs of encounters, the reels and fishing.</summary>
public static class DialogScenes
{
    static readonly ILogger StoryLog = LogManager.GetLogger("StoryTest"), SkillLog = LogManager.GetLogger("SkillCheckTest");

    /// <summary>
    /// The list is built anew on each access, but a hero or popup is created only when a scene's
    /// own function runs. Each PetType yields a scene of its own.
    /// </summary>
    public static IEnumerable<TestScene> All =>
    [
        InHall("StoryTest", (_, token) => TellAllAsync(token)),
        InHall("StoryTest-longest", (_, token) => TellAsync(StoryRecord.FromCSV().MaxBy(story => story.Description.Length)!, token)),
        InHall("SkillCheckTest", (_, token) => TryTheGateAsync(token)),
        InHall("SkillCheckTest-poison", (_, token) => WarnOfPoisonAsync(token)),
        InHall("SkillRollTest", (_, token) => RollAsync(difficulty: 17, token), Key.Digit1),
        InHall("SkillRollTest-reroll", (_, token) => RollAsync(difficulty: 99, token), Key.Digit1, Key.Space),
        InHall("AltarTest", (_, token) => Prefabs.Instance.AltarPopup.ShowAsync(altar => altar.OpenAsync("Health", "AttackSpeed", 1240, 15, token))),
        InHall("ExitPortalTest", (_, token) => LeaveAsync(token)),
        .. Enum.GetValues<PetType>().Select(pet => InHall($"PetFoundTest-{pet}", (hall, token) => FindAsync(pet, hall, token))),
        new("FishingTest", scene => Fish(scene)),
        new("FishingTest-catch", scene => Fish(scene, Key.Digit2, Key.Digit2, Key.Digit2, Key.Digit2, Key.Space)),
    ];

    /// <param name="keys">Struck a second apart, to play the moment.</param>
    static TestScene InHall(string name, Func<TrainingHall, CancellationToken, Task> play, params Key[] keys) => new(name, scene =>
    {
        // Seeding comes before anything that may draw a number, so that rolls repeat from one run
        // to the next. The keys follow once the dialog has been started.
        StaticRandom.Seed(1);
        new SampleHero().Create().AddSkillRerollTokens(19, "test");
        play(new(scene), scene.Token).Drop(scene);
        scene.TapInTurn(keys);
    });

    static void Fish(Scene scene, params Key[] keys)
    {
        // The seed is set after the hero is made and right before the fishing starts, so the catch
        // does not depend on what happened earlier. The keys of the catch scene count on this.
        SampleHero.Veteran.Create();
        StaticRandom.Seed(3);
        // Amounts run from 3 to 11 and then repeat: the fish at index 0 gets 3, index 8 gets 11
        // and index 9 gets 3 again.
        List<FoodRequest> wishes = [.. FishRecord.GetAllFishes().Select((fish, i) => new FoodRequest { Fish = fish, Amount = 3 + (i % 9) })];
        new Riverbank(scene).FishAsync(wishes, scene.Token).Drop(scene);
        scene.TapInTurn(keys);
    }

    /// <summary>The end of every quest, then one story of every figure.</summary>
    static async Task TellAllAsync(CancellationToken token)
    {
        // The first row serves as the difficulty for every quest, so the table must not be empty.
        // Each popup is awaited, so the next one opens only after the last has finished.
        QuestDifficultyLevelRecord easiest = QuestDifficultyLevelRecord.FromCSV()[0];
        foreach (QuestRecord quest in QuestCollection.FromCSV())
            await Prefabs.Instance.QuestCompletePopup.ShowAsync(popup => popup.OpenAsync(quest, easiest, new(0, 0, 0, 0), token));
        // DistinctBy keeps the first row for each figure, and rows without a figure are left out
        // beforehand.
        foreach (StoryRecord story in StoryRecord.FromCSV().Where(row => row.ForegroundPrefabName != "").DistinctBy(row => row.ForegroundPrefabName))
        {
            StoryLog.LogTrace($"Loading story {story.Name}");
            await TellAsync(story, token);
        }
    }

    static Task TellAsync(StoryRecord story, CancellationToken token) =>
        Prefabs.Instance.StoryPopup.ShowAsync(popup => popup.OnResultAsync(story, token));

    static async Task TryTheGateAsync(CancellationToken token)
    {
        // The order of the difficulties is a rule: the index of each is cast to a ButtonType and
        // also gives its bonus, so the first gets 1 and the third gets 3. Skills for which the
        // story has no difficulty get no row.
        StoryRecord story = StoryRecord.FromCSV("GoldenDoor");
        int?[] difficulties = [story.LockpickDifficulty, story.ForceDoorDifficulty, story.ToxicologyDifficulty];
        Config[] rows = [.. difficulties.Index().Where(skill => skill.Item.HasValue)
            .Select(skill => new Config((Config.ButtonType)skill.Index, skill.Item!.Value, Bonus: skill.Index + 1, Interactable: true))];
        bool[] failed = new bool[difficulties.Length];
        // The loop asks again after every answer, whether it failed or not, and has no exit of its
        // own; only an exception, such as a cancellation, ends it.
        while (true)
        {
            // Matches only a failure that comes with a row. IndexOf finds it by equality, so the
            // popup has to return one of the rows it was given.
            if (await AskAsync(story.Name, rows, token) is (SkillCheckPopup.Result.SkillFailure, { } row))
                failed[Array.IndexOf(rows, row)] = true;
            SkillLog.LogInformation($"skill1Failed={failed[0]} skill2Failed={failed[1]} skill3Failed={failed[2]}");
        }
    }

    /// <summary>
    /// The row is not interactable and carries a large loss of health beside a small gain of mana,
    /// which shows both signs and widths at once.
    /// </summary>
    static Task WarnOfPoisonAsync(CancellationToken token) =>
        AskAsync("Fountain 1", [new(Config.ButtonType.ToxicologyResult, 30, 0, false) { HealthAmount = -1250, ManaAmount = 12 }], token);

    /// <summary>
    /// The bonus stays at 10, so the difficulty alone sets the two roll scenes apart: 17 for the
    /// plain one and 99 for the one that goes on to a reroll.
    /// </summary>
    static Task RollAsync(int difficulty, CancellationToken token)
    {
        PlayerState.CharacterData.LockPickSkillChecksDoneCount = 100;   // past the scripted rolls of a new player
        return AskAsync("GoldenDoor", [new(Config.ButtonType.LockPick, difficulty, 10, true)], token);
    }

    /// <summary>
    /// The story is configured before the result is awaited, so the popup has its text when the
    /// rows appear. Result and chosen row come back together, and the row may be null.
    /// </summary>
    static Task<(SkillCheckPopup.Result, Config?)> AskAsync(string story, Config[] rows, CancellationToken token) =>
        Prefabs.Instance.SkillCheckPopup.ShowAsync(popup =>
        {
            popup.Configure(StoryRecord.FromCSV(story));
            return popup.OnResultAsync(true, PlayerState.CharacterData, rows, enableTypewriter: false, token);
        });

    /// <summary>
    /// The loot is the hero's weapon, which SampleHero puts first in the bag. The quest is the
    /// first one that needs more than one of something, and First throws if there is none.
    /// </summary>
    static Task LeaveAsync(CancellationToken token)
    {
        var stats = new DungeonAttemptStats();
        stats.AddCoins(12_860);
        stats.AddLoot(PlayerState.Items[0]);
        QuestRecord quest = QuestCollection.FromCSV().First(quest => quest.RequiredAmount > 1);
        return Prefabs.Instance.DungeonExitPopup.ShowAsync(popup => popup.OpenAsync(stats, quest, token));
    }

    /// <summary>
    /// Needs a story named after each pet, for example "PetFound Tiger", so a new PetType also
    /// needs its row in the story table.
    /// </summary>
    static Task FindAsync(PetType pet, TrainingHall hall, CancellationToken token) => Prefabs.Instance.PetFoundPopup.ShowAsync(popup =>
        popup.OpenAsync(null, StoryRecord.FromCSV($"PetFound {pet}"), hall.AddPet(pet, Vector3.UnitX), token));
}
