/*
 * Checks the quest table against all that a quest leans on: items, pets, enemies, stories, level
 * specs, pictures and trophy ranges. Most quests name a generator tag and get a generated dungeon;
 * the others name a fixed location and graph, and the tests on counts leave them out. CountsOf
 * gives the level counts as they stand after a quest's own overrides. Some tests depend on the
 * order of Quests, since the first runs are found by position.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.LevelGenerator;

namespace Vantor.Tests.Content;

public sealed class QuestChecks : ContentCheck
{
    static QuestDifficultyLevelRecord[] Difficulties => QuestDifficultyLevelRecord.FromCSV();

    /// <summary>
    /// Either field is enough to count as an item quest, so a half-filled row is not passed over:
    /// an item without an amount ends up here and fails the range of 1 to 5.
    /// </summary>
    static IEnumerable<QuestRecord> ItemQuests => Quests.Where(quest => quest.RequiredAmount > 0 || quest.RequiredItem != "");

    [Fact]
    public void Names_are_unique_and_those_that_the_code_knows_exist()
    {
        Unique(Quests.Select(quest => quest.Name));
        Every(["Quest_Fisherman_010", "Quest_Sorenza_030"], name => Quests.Any(quest => quest.Name == name));
    }

    /// <summary>
    /// No goal at all is allowed; two set at once are not.
    /// </summary>
    [Fact]
    public void A_quest_has_one_goal_at_most() =>
        Every(Quests, quest =>
            new[] { quest.RequiredAmount > 0, quest.ShouldKillAllEnemies, quest.ShouldKillSpecificEnemies, quest.ShouldSavePet }
                .Count(has => has) <= 1);

    [Fact]
    public void Required_items_exist_and_the_portal_can_ask_for_them()
    {
        Every(ItemQuests, quest => DungeonItemRecord.FromCSV().Count(item => item.Id == quest.RequiredItem) == 1);
        Every(ItemQuests, quest => quest.RequiredAmount is >= 1 and <= 5);   // each adds a room or two
        // The key gates ask for items whose names end in " Key", so a quest's item must not look
        // like one.
        Every(ItemQuests, quest => !quest.RequiredItem.EndsWith(" Key"));
        // The first story with the same item and amount decides. None at all gives null and fails,
        // and so does an earlier story of another type with the same pair.
        Every(ItemQuests, quest =>
            Stories.FirstOrDefault(story => story.RequiredItem == quest.RequiredItem && story.RequiredAmount == quest.RequiredAmount)
                is { Type: StoryType.ItemCheck });
    }

    /// <summary>
    /// TryParse turns an unknown pet name into a failed check instead of an exception. The level
    /// must be a row of that very species.
    /// </summary>
    [Fact]
    public void Required_pets_exist_at_their_level() =>
        Every(Quests.Where(quest => quest.ShouldSavePet), quest =>
            Enum.TryParse(quest.RequiredPet, out PetType species) && PetRecord.LevelsOf(species).Any(row => row.PowerLevel == quest.PetLevel));

    [Fact]
    public void Enemy_lists_name_groups_without_blanks()
    {
        Every(Quests.SelectMany(quest => quest.RequiredEnemyList), IsEnemyGroup);
        Every(Quests.SelectMany(OverriddenEnemies), IsEnemyGroup);
    }

    /// <summary>
    /// At least one enemy group of the dungeon must not be a required one, and the range of
    /// required encounters must start at 1 or more and not be reversed.
    /// </summary>
    [Fact]
    public void Required_enemies_are_not_alone_in_their_dungeon() =>
        Every(Quests.Where(quest => quest.ShouldKillSpecificEnemies), quest =>
            quest.MinRequiredEnemyEnc >= 1 && quest.MinRequiredEnemyEnc <= quest.MaxRequiredEnemyEnc
            && EnemiesOf(quest).Any(group => !quest.IsRequiredEnemy(group)));

    [Fact]
    public void Every_quest_has_a_dungeon()
    {
        Every(Quests.Where(quest => quest.GeneratorTag != ""), quest => Generator.GetSpec(quest.GeneratorTag) != null);
        // Without a tag nothing is generated, so both the location and the graph's own file must
        // be there.
        Every(Quests.Where(quest => quest.GeneratorTag == ""), quest =>
            Generator.GetLocationForId(quest.OverrideLocation) != null && Assets.Has($"{quest.PredefinedGraphName}.json"));
        Every(Quests.Where(quest => quest.IsBossArena), quest => quest.PredefinedGraphName != "" && quest.ShouldKillAllEnemies);
    }

    [Fact]
    public void Counts_fit_into_a_level_also_where_a_quest_changes_them()
    {
        // The filter comes first because CountsOf needs a spec to be found by the tag. The name is
        // kept so that a failure can be traced to its quest.
        var levels = Quests.Where(quest => quest.GeneratorTag != "").Select(quest => (quest.Name, Counts: CountsOf(quest))).ToArray();

        Every(levels, level => level.Counts.KeyGatesMin <= level.Counts.KeyGatesMax && level.Counts.KeyGatesMax <= 3);
        Every(levels, level => level.Counts.FightCountMin <= level.Counts.FightCountMax);
        // The worst case is checked: the most fountains and altars against the fewest fights. With
        // up to 2 fountains and 1 altar, at least 3 fights are needed.
        Every(levels, level => level.Counts.FountainCountMax + level.Counts.AltarCountMax <= level.Counts.FightCountMin);   // each fight has a room
    }

    [Fact]
    public void Quests_have_their_texts_and_pictures()
    {
        Every(Quests, quest => quest.Info is { QuestTitle: not "", QuestPopupText: not "", MissionText: not "" });
        Every(Quests.OfType<SpecialQuestRecord>(), quest => quest.Info.MissionText2 != "");
        Every(Quests, quest => IsIllustrationOrEmpty(quest.Info.IllustrationSpriteName) && IsIllustrationOrEmpty(quest.Info.ForegroundPrefabName));
        Every(Quests, quest => !quest.Info.IllustrationSpriteName.StartsWith("scene_"));   // it lies on another picture, so it must be cut out
        Every(Quests, quest => quest.GetIllustration() != null && QuestTweakable.Instance.GetTaskIconForQuest(quest, true) != null);
    }

    /// <summary>
    /// At each trophy count at least 10 dynamic quests must be open. Keep the negated form: a
    /// comparison with null is false, so !(trophies &gt; null) holds and means no upper limit,
    /// where trophies &lt;= null would shut the quest out.
    /// </summary>
    [Fact]
    public void The_slots_never_run_out_of_quests() =>
        Every(From(QuestTweakable.Instance.NewQuestSlotTrophyRequirements[0], to: PowerLevelRecord.MaxTrophies), trophies =>
            Quests.OfType<DynamicQuestRecord>().Count(quest => quest.TrophiesRequired <= trophies && !(trophies > quest.MaxTrophies)) >= 10);

    [Fact]
    public void A_drawn_difficulty_shows_its_own_label()
    {
        // A round trip: the offset a difficulty generates with must lead back to that same
        // difficulty, or the player would read another label.
        Every(Difficulties, level => QuestDifficultyLevelRecord.GetDifficultyForTrophyOffset(level.GeneratedQuestTrophyOffset) == level);
        // The offset between two trophy counts from 0 to the maximum can be negative, so both
        // signs are covered. Here too a null bound leaves that side open.
        Every(From(-PowerLevelRecord.MaxTrophies, to: PowerLevelRecord.MaxTrophies), offset =>
            Difficulties.Any(level => !(offset < level.TrophyRangeForDisplayMin) && !(offset > level.TrophyRangeForDisplayMax)));
        Unique(Difficulties.Select(level => QuestTweakable.Instance.GetColorForDifficulty(level.Difficulty)));
    }

    [Fact]
    public void The_first_runs_give_the_tutorial_its_cues()
    {
        Assert.Contains(NewPlayerScriptedDropRecord.GetDropsForLevel(1), drop => drop.ItemType == "Boots");
        Assert.Contains(NewPlayerScriptedDropRecord.GetDropsForLevel(2), drop => drop is { BookType: "Heal", BookLevel: 1 });
        // The order of the quests matters here: one of the first three must ask for an item.
        Assert.Contains(Quests.Take(3), quest => quest.RequiredAmount > 0);
        Assert.True(XpLevelRecord.GetLevel(1).SpellMastery >= 1);
    }

    /// <summary>
    /// Level numbers start at 1 and the list at 0, so run 1 is Quests[0]. The count must be truly
    /// smaller: 2 drops need at least 3 fights. Runs without a generator tag are left out, as they
    /// have no spec to count from.
    /// </summary>
    [Fact]
    public void Scripted_drops_are_fewer_than_the_enemies_of_their_run() =>
        Every(NewPlayerScriptedDropRecord.FromCSV().CountBy(drop => drop.LevelNumber).Where(run => Quests[run.Key - 1].GeneratorTag != ""), run =>
            run.Value < CountsOf(Quests[run.Key - 1]).FightCountMin);

    /// <summary>
    /// Callers must pass a quest whose tag names a spec; the lookup's result is used without a
    /// check for null.
    /// </summary>
    static LevelGraphSpec CountsOf(QuestRecord quest) =>
        LevelGeneratorUtils.ApplyQuestOverridesToGraphSpec(Generator.GetSpec(quest.GeneratorTag)!.GraphSpec, quest);
}
