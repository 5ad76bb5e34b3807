/*
 * Turns a quest into the deeds and loot of one dungeon without playing it. Explore draws the
 * numbers of fights and treasures from the level's recipe, and Defeat and FindTreasure pass the
 * results to the hero's trackers and loot. It has to run between EnterDungeon and FinishDungeon,
 * as PlayQuest does it. Choices made here come from Dice, so a seed repeats them.
 */
using CorvaneCore.SystemExtensions;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Loot;
using Vantor.Hero.Pets;
using Vantor.Hero.Quests;
using Vantor.LevelGenerator;

namespace Vantor.Tests.Hero.Careers;

// A dungeon without rooms or fights: as many enemies and treasures as its recipe asks for, and real loot from them.
partial class Career
{
    static void Explore(QuestRecord quest)
    {
        // A tag without a spec of its own falls back to the first available one.
        LevelSpec level = LevelGeneratorTweakable.Instance.GetSpec(quest.GeneratorTag) ?? LevelGeneratorTweakable.Instance.AvailableSpecs[0];
        LevelGraphSpec counts = level.GraphSpec;
        int fights = Between(counts.FightCountMin, counts.FightCountMax) + Between(counts.OptionalFightsMin, counts.OptionalFightsMax);
        // Sizes are drawn before any fight because the loot generator wants the total: groups of
        // 2, 4 and 1 give it 7.
        int[] groups = [.. Enumerable.Range(0, fights).Select(_ => Between(1, 4))];
        var loot = new LootGenerator(Hero, groups.Sum());

        // A whole group counts as the last enemy that the group lookup returns.
        foreach (int size in groups)
            Defeat(EnemyRecord.GetEnemiesForGroup(level.Location.AvailableEnemies.RandomPick(Dice))[^1], size, loot);
        for (int left = Between(counts.TreasureCountMin, counts.TreasureCountMax); left > 0; left--)
            FindTreasure(Hero.GetPowerLevelRecordForQuest(quest).GoldReward, loot);
        if (quest.ShouldSavePet)
            Hero.AddPet(Pet.CreatePet(Enum.Parse<PetType>(quest.RequiredPet), quest.PetLevel ?? 1)!);
        WorkOnChallenges();
    }

    static void Defeat(EnemyRecord enemy, int count, LootGenerator loot)
    {
        for (int defeated = 0; defeated < count; defeated++)
        {
            // Asked again for each enemy, since the one before may have finished the challenge.
            // Without an open weapon challenge the equipped weapon counts.
            Type? weapon = Hero.GetProgressChallengeTrackers()
                .FirstOrDefault(tracker => tracker is { WeaponType: not null, IsFinished: false })?.WeaponType;
            Hero.TrackProgressEnemy(enemy.ProgressType, weapon ?? Hero.Weapon.GetType());
            Hero.AddLootItems(loot.GetLootDropsForEnemy(enemy, count));
        }
    }

    /// <summary>Half are small piles; the rest are chests, a few of them trapped and richer, or with an item.</summary>
    static void FindTreasure(int gold, LootGenerator loot)
    {
        Tweakable tuning = Tweakable.Instance;
        // Both ends are cut to whole coins and can be drawn: 0.25 to 0.75 of 100 gold gives 25 to
        // 75.
        List<LootDrop> Coins(float min, float max) => [new LootDropCoins(Between((int)(min * gold), (int)(max * gold)))];

        // Out of 100: 52 small piles, 28 chests, 8 trapped chests, 6 with an item and 6 with mana.
        int kind = Dice.Next(100);
        Hero.AddLootItems(kind switch
        {
            < 52 => Coins(tuning.CoinsPlacedInLevelMultiplierSmallPileMin, tuning.CoinsPlacedInLevelMultiplierSmallPileMax),
            < 80 => Coins(tuning.CoinsPlacedInLevelMultiplierChestMin, tuning.CoinsPlacedInLevelMultiplierChestMax),
            < 88 => Coins(tuning.CoinsPlacedInLevelMultiplierTrapChestMin, tuning.CoinsPlacedInLevelMultiplierTrapChestMax),
            < 94 => loot.GetLootDropsForChest(null, false),
            _ => [new LootDropMana(2)],
        });
        // From 52 up it was a chest, which challenges count; small piles don't.
        if (kind >= 52)
            Hero.TrackProgress(ProgressEvent.Chest, success: true);
    }

    /// <summary>A player goes a little out of the way for a goal that is on the screen.</summary>
    static void WorkOnChallenges()
    {
        foreach (ProgressChallengeTracker tracker in Hero.GetProgressChallengeTrackers())
        {
            if (tracker.Challenge is { } deed)
                Hero.TrackProgress(deed, success: true);
            else
                Hero.TrackProgressEnemy(tracker.EnemyType ?? "", tracker.WeaponType);
        }
    }

    /// <summary>
    /// Next leaves out its upper end, hence the + 1: Between(1, 4) gives 1, 2, 3 or 4.
    /// </summary>
    static int Between(int min, int max) => Dice.Next(min, max + 1);
}
