/*
 * Describes the hero as lines of text and compares two such descriptions to find what a save
 * lacks. OfTheHero reads whatever PlayerState holds at the moment. MissingFromTheSave therefore
 * calls it twice: first for the living hero, then after a second game has loaded the saved values
 * into PlayerState. Life calls this after errands and throws if any line comes back.
 */
using Vantor.App;
using Vantor.GameData;
using Vantor.Hero;

namespace Vantor.Bot.Lives;

/// <summary>All that a player would miss, read from the living hero and not from his save.</summary>
public static class Belongings
{
    /// <summary>One line for each thing.</summary>
    public static string[] OfTheHero()
    {
        CharacterData hero = PlayerState.CharacterData;
        return
        [
            $"avatar {hero.Avatar}, level {hero.XpLevel} and {hero.XpWithinLevel} experience",
            $"{hero.Trophies} trophies and {hero.Coins} coins",
            $"tokens {(hero.ReviveTokens, hero.QuestSpeedupTokens, hero.ShopRefreshTokens, hero.DungeonEscapeTokens, hero.SkillRerollTokens)}",
            $"points {(hero.WeaponMasteryPoints, hero.SpellMasteryPoints, hero.SkillPoints)}",
            $"{hero.GetCombatSpec(isPetAlive: true)}, skills {(hero.LockPickSkill, hero.ForceDoorSkill, hero.ToxicologySkill)}",
            $"{hero.QuestSlotClaimedCount} slots, {hero.CompletedQuests.Count} quests done, {hero.DungeonsCompleted} runs won",
            $"the smithy's goods until {hero.GetNextShopRerollTime()}, sold {hero.ItemsPurchasedFromShopSinceLastRoll}",
            $"lessons {hero.TutorialStepsDone}",
            $"{PlayerState.Items.Count} items",
            .. hero.CompletedStoryEncounters.Select(story => $"story {story}"),
            .. Enum.GetValues<MasteryType>().Select(type => $"{type} {hero.GetMasteryLevel(type)} of {hero.GetMasteryDiscovered(type)}"),
            .. hero.ActiveQuests.Select(entry => $"quest {(entry.id, entry.taskCompleted, entry.trophyCountForDifficulty)}"),
            .. hero.GetProgressChallengeTrackers().Select(challenge => $"challenge {challenge.GetDescription()}: {challenge.Progress}"),
            .. PlayerState.Items.Select((item, place) => $"item {place}: {item}, worn {hero.IsItemEquipped(item)}"),
            .. PlayerState.Pets.Select(pet => $"pet {(pet.Type, pet.PowerLevel, pet.Xp, hero.IsPetEquipped(pet))}, " +
                $"fed {string.Join(' ', pet.FoodRequests.Select(wish => wish.IsFulfilled))}"),
            .. PlayerState.Fishes.Select(stock => $"{stock.Value} {stock.Key.Id}"),
            .. PlayerState.Baits.Select(stock => $"{stock.Value} {stock.Key.Id} baits"),
        ];
    }

    /// <summary>What the hero would lack if the game were killed now. A second game loads the file, as the next start would.</summary>
    public static string[] MissingFromTheSave(HeadlessGame game)
    {
        // Has to come before the second game loads, since PlayerState is static and the same
        // method then describes the loaded hero.
        string[] living = OfTheHero();
        // Read from the disk and not from the preferences of the running game, so that a change
        // which was never written shows up as missing.
        var file = new Preferences(Path.Combine(game.DataFolder!, "preferences.json"));
        using HeadlessGame next = Game.Headless();
        // Both descriptions have to be made at the same game time, or lines that hang on the clock
        // could differ without any loss.
        next.Now = game.Now;
        // Only these three entries reach the second game; progress kept under another key would be
        // reported as missing.
        foreach (string key in (string[])["_characterData", "_inventory", "_version"])
            next.Preferences.Set(StartUp.SaveKeyPrefix + key, file.Text(StartUp.SaveKeyPrefix + key));

        PlayerState.InitialiseWithPlayerPrefs(StartUp.SaveKeyPrefix);
        // Compares whole lines, and one way only: with 120 coins alive and 100 in the file, the
        // line with 120 is returned, and the one with 100 is not.
        return [.. living.Except(OfTheHero())];
    }
}
