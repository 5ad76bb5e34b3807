/*
 * Checks the story table, which holds the texts and choices shown at gates, chests, fountains and
 * quests. Stories are looked up by exact name, so the lists of gate names and the names built from
 * quests are the heart of these tests. A gate's name also says which skills are shut out, and that
 * is compared with the difficulties in its row.
 */
using System.Text.RegularExpressions;
using Vantor.GameData;

namespace Vantor.Tests.Content;

public sealed class StoryChecks : ContentCheck
{
    // Mind the order of the words: level generation asks for exactly these.
    static readonly string[] KeyGates =
    [
        "PurpleDoor", "PurpleDoor_StrongLock", "PurpleDoor_StrongDoor", "PurpleDoor_StrongLock_StrongDoor",
        "BlueDoor", "BlueDoor_StrongLock", "BlueDoor_StrongDoor", "BlueDoor_StrongDoor_StrongLock",
        "GoldenDoor", "GoldenDoor_StrongLock", "GoldenDoor_StrongDoor", "GoldenDoor_StrongDoor_StrongLock",
    ];

    /// <summary>
    /// Kept apart from the key gates because these ask for no item, while each key gate asks for
    /// one key.
    /// </summary>
    static readonly string[] TreasureDoors = ["TreasureDoor", "TreasureDoor_StrongLock", "TreasureDoor_StrongDoor"];

    [Fact]
    public void Stories_have_one_name_a_colour_and_their_pictures()
    {
        Unique(Stories.Select(story => story.Name));
        // Exactly six hex digits after the #; short forms and an alpha value fail.
        Every(Stories, story => Regex.IsMatch(story.BannerColor, "^#[0-9a-fA-F]{6}$"));
        Every(Stories, story => IsIllustration(story.IllustrationSpriteName) && IsIllustrationOrEmpty(story.ForegroundPrefabName));
    }

    [Theory]
    [InlineData("KillMoreEnemies", StoryType.EnemyCheck)]
    [InlineData("KillRequiredEnemies", StoryType.EnemyCheck)]
    [InlineData("SavePet", StoryType.PetCheck)]
    [InlineData("Chest 1", StoryType.Choice)]
    [InlineData("Fountain 1", StoryType.Choice)]
    public void Stories_that_levels_ask_for_exist(string name, StoryType type) => Assert.Equal(type, StoryRecord.FromCSV(name).Type);

    [Fact]
    public void Each_quest_of_the_town_is_told_at_its_start_and_its_end()
    {
        // The names are built from the quest's own, so renaming a quest means renaming its _Start
        // and _End stories too.
        Every(Quests.OfType<SpecialQuestRecord>(), quest => StoryRecord.FromCSV($"{quest.Name}_Start").Type == StoryType.QuestStart);
        Every(Quests.OfType<SpecialQuestRecord>(), quest => StoryRecord.FromCSV($"{quest.Name}_End").Type == StoryType.QuestEnd);
    }

    [Fact]
    public void Gates_offer_the_skills_that_their_names_leave_open()
    {
        StoryRecord[] gates = [.. KeyGates.Concat(TreasureDoors).Select(StoryRecord.FromCSV)];

        // Comparing two booleans checks both ways. "PurpleDoor_StrongLock" must have no lockpick
        // difficulty, and "PurpleDoor" must have one. The next line does the same for forcing the
        // door.
        Every(gates, gate => gate.Name.Contains("StrongLock") == (gate.LockpickDifficulty is null));
        Every(gates, gate => gate.Name.Contains("StrongDoor") == (gate.ForceDoorDifficulty is null));
        Every(gates, gate => gate.PositiveText == "");
        // One key opens a gate, and its item must end in " Key" with the space.
        Every(KeyGates.Select(StoryRecord.FromCSV), gate => gate.RequiredAmount == 1 && gate.RequiredItem.EndsWith(" Key"));
        Every(TreasureDoors.Select(StoryRecord.FromCSV), door => door.RequiredItem == "");
    }

    [Fact]
    public void Only_the_fountain_brings_its_own_toxicology()
    {
        Assert.NotNull(StoryRecord.FromCSV("Fountain 1").ToxicologyDifficulty);
        Assert.Null(StoryRecord.FromCSV("Chest 1").ToxicologyDifficulty);   // or, analysed and declined, it would pass for a fountain
    }

    [Fact]
    public void Items_that_stories_ask_for_can_be_found_and_shown()
    {
        Unique(DungeonItemRecord.FromCSV().Select(item => item.Id));
        // Any is enough here, since the line above has already ruled out two items with one id.
        Every(Stories.Where(story => story.RequiredItem != ""), story => DungeonItemRecord.FromCSV().Any(item => item.Id == story.RequiredItem));
        Every(DungeonItemRecord.FromCSV(), item => item.LoadSprite() != null && IsModel(item.PrefabName));
    }
}
