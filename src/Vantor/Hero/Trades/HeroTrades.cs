/*
 * Adds to the hero the trades that spend or grant tokens, books, mastery, quest slots and worn
 * gear, none of which adds to the bag or removes from it. A method passes its steps as one action
 * to PlayerState.SaveAsOne. Where a trade has a condition, Trade.Require comes first in that
 * action and throws, so a refused trade has changed nothing. The hero's own methods do the
 * booking, and the text passed along with an amount is the reason it is booked under.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;
using Vantor.Hero.Quests;

namespace Vantor.Hero.Trades;

/// <summary>The trades that leave the bag as it is.</summary>
public static class HeroTrades
{
    /// <summary>The reroll tokens that a player gets whose save came from an older version.</summary>
    public const int UpdateGiftTokens = 3;

    public static void PutOn(this CharacterData hero, Item item) => PlayerState.SaveAsOne(() => hero.Equip(item, equippedByPlayer: true));

    public static void BuyBook(this CharacterData hero, BookRecord book) => PlayerState.SaveAsOne(() =>
    {
        // Compares levels and not single books: with 2 discovered in this mastery, a book of level
        // 2 is refused and one of level 3 passes.
        Trade.Require(hero.GetMasteryDiscovered(book.MasteryType) < book.Level, $"The hero owns '{book.ShopName}' already.");
        Trade.Pay(hero, book.Cost, "BookPurchased");
        hero.AddBook(book);
        hero.TrackProgress(ProgressEvent.Buy, success: true);
        hero.Analytics.TrackBookPurchase(book);
    });

    public static void Learn(this CharacterData hero, BookRecord book) => PlayerState.SaveAsOne(() =>
    {
        Trade.Require(hero.GetClaimableBooks().Contains(book), $"The hero can't learn from '{book.ShopName}' now.");
        // Points go out as a negative amount: a cost of 3 books -3. The level below then rises by
        // one, whatever the book's own level is, so the check above has to settle that this book
        // is claimable.
        hero.AddMasteryPoints(book.Category, -book.SkillPointCost, $"{book.MasteryType}:{book.Level}");
        hero.AddMasteryLevel(book.MasteryType, 1);
    });

    /// <summary>Claims a slot that trophies have unlocked, with its reward.</summary>
    public static void OpenQuestSlot(this CharacterData hero) => PlayerState.SaveAsOne(() =>
    {
        // With 2 claimed of 3 available one claim passes; at 3 of 3 the next is refused.
        Trade.Require(hero.QuestSlotClaimedCount < hero.QuestSlotAvailableCount, "No quest slot waits to be claimed.");
        hero.AddXp(QuestTweakable.Instance.NewQuestSlotClaimXpReward, "Claimed Quest Slot");
        hero.ClaimQuestSlot();
    });

    public static void SpeedUpQuest(this CharacterData hero) => PlayerState.SaveAsOne(() =>
    {
        Trade.Require(hero.QuestSpeedupTokens > 0, "The hero has no token for a quest.");
        hero.AddRandomQuestToLog();
        hero.AddQuestSpeedupTokens(-1, "NewQuestAdded");
    });

    /// <param name="reason">What was rolled for.</param>
    public static void PayForReroll(this CharacterData hero, string reason) => PlayerState.SaveAsOne(() =>
    {
        Trade.Require(hero.SkillRerollTokens > 0, "The hero has no token for another roll.");
        hero.AddSkillRerollTokens(-1, reason);
    });

    /// <summary>Whoever has paid must be let out of the dungeon.</summary>
    public static void PayForEscape(this CharacterData hero) => PlayerState.SaveAsOne(() =>
    {
        Trade.Require(hero.DungeonEscapeTokens > 0, "The hero has no token for an escape.");
        hero.AddDungeonEscapeTokens(-1, "Dungeon escaped");
    });

    /// <summary>Gets the fallen hero up again, in full health.</summary>
    public static void Revive(this CharacterData hero) => PlayerState.SaveAsOne(() =>
    {
        Trade.Require(hero.ReviveTokens > 0, "The hero has no token for a revival.");
        // Adds the whole maximum, not what is missing, and reckons it with the pet counted as
        // alive.
        hero.AddHealth(hero.GetCombatSpec(isPetAlive: true).MaxHealth);
        hero.AddReviveTokens(-1, "RevivedInLevel");
        hero.CurrentDungeonStats.ReviveTokensUsed++;
    });

    /// <summary>Saves only if a quest was new.</summary>
    public static void MarkQuestsSeen(this CharacterData hero)
    {
        // Asked outside the action, so that a log without new entries causes no save.
        if (hero.ActiveQuests.Exists(entry => entry.isNew))
            PlayerState.SaveAsOne(() => hero.ActiveQuests.ForEach(entry => entry.isNew = false));
    }

    public static void AcceptUpdateGift(this CharacterData hero) =>
        PlayerState.SaveAsOne(() => hero.AddSkillRerollTokens(UpdateGiftTokens, "WhatsNewPopup"));
}
