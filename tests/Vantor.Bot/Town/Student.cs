/*
 * Learns every claimable book, one at a time, through the mastery screen. The public Learn picks
 * the next book from the hero's data, and the private one clicks its way to it and waits until the
 * hero has the level.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Interface.Screens.Heroes;

namespace Vantor.Bot.Town;

/// <summary>Spends mastery points on the books that he has: on healing and his own weapon first.</summary>
sealed class Student(Player player, Square square)
{
    public void Learn()
    {
        CharacterData hero = player.Hero;
        MasteryType weapon = CharacterData.GetMasteryTypeForItem(hero.Weapon);
        // False sorts before true, so books for healing or his weapon come first, and the lower
        // level first within each group: a weapon book of level 3 precedes another of level 1.
        while (hero.GetClaimableBooks().MinBy(book => (book.MasteryType != weapon && book.MasteryType != MasteryType.Heal, book.Level)) is { } book)
            Learn(book);
    }

    void Learn(BookRecord book)
    {
        MasteryPopup screen = square.OpenTab<MasteryPopup>(Key.K);
        player.Hands.Click(screen.Parts<MasteryPopupTab>().Single(tab => tab.Category == book.Category));
        MasteryPopupTitleBar bar = screen.Parts<MasteryPopupTitleBar>().Single(bar => bar.Mastery == book.MasteryType);
        if (!bar.Expanded)
            player.Hands.Click(bar.Header);

        player.Hands.Click(bar.Levels.Single(level => level.Book == book).UnlockButton);
        // Without this wait the caller's loop could still find the same book claimable.
        player.Hands.WaitUntil(() => player.Hero.GetMasteryLevel(book.MasteryType) == book.Level, $"level {book.Level} of {book.MasteryType}");
        player.Diary.MasteryPointsSpent += book.SkillPointCost;
        player.Tell($"He learns level {book.Level} of {book.MasteryType}.");
    }
}
