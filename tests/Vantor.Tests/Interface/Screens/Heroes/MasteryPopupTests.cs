/*
 * Tests the popup in which points buy mastery levels: which bar it opens on, what a level costs,
 * why one is refused, and where the tutorial points. The tests prepare discoveries and points,
 * then call OpenMasteries, which also counts the popup's update callbacks. Expanded tells which
 * title bars are open on the tab in view.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Heroes;
using Vantor.Prototypes;

namespace Vantor.Tests.Interface.Screens.Heroes;

public sealed class MasteryPopupTests : HeroScreenTest
{
    int _updates;

    MasteryType[] Expanded => [.. All<MasteryPopupTitleBar>().Where(bar => bar.Expanded).Select(bar => bar.Mastery)];

    /// <summary>
    /// Without points the Bow opens, seen or not. With a spell point the choice falls on a spell:
    /// Fireball while the books are new, Heal once they were seen but the tutorial isn't completed,
    /// and Fireball again when it is.
    /// </summary>
    [Theory]
    [InlineData(0, false, false, MasteryType.Bow)]
    [InlineData(0, true, false, MasteryType.Bow)]
    [InlineData(1, false, false, MasteryType.Fireball)]
    [InlineData(1, true, false, MasteryType.Heal)]
    [InlineData(1, true, true, MasteryType.Fireball)]
    public void It_opens_on_news_else_on_what_can_be_learned(int spellPoints, bool wereSeen, bool knowsLesson, MasteryType expected)
    {
        MasteryType[] found = [MasteryType.Bow, MasteryType.Fireball, MasteryType.Heal];
        Array.ForEach(found, mastery => Hero.AddMasteryDiscovery(mastery, 1));
        Hero.AddSpellMasteryPoints(spellPoints, Reason);
        Hero.TutorialCompleted = knowsLesson;
        if (wereSeen)
            Array.ForEach(found, Hero.MarkBooksSeen);

        OpenMasteries();

        Assert.Equal([expected], Expanded);
    }

    [Fact]
    public void A_level_costs_its_points_and_is_saved()
    {
        Hero.AddMasteryDiscovery(MasteryType.Sword, 3);
        Hero.AddWeaponMasteryPoints(2, Reason);
        OpenMasteries();
        Assert.Contains("Unlock Level 2 first", Texts);
        // Taken after opening, so that the check below counts just what the purchase causes.
        int updates = _updates;

        Click("Unlock Sword 2");
        Game.Strike(Key.Enter);   // the next level costs 2

        // Level 2 took one of the two points. The one left can't pay for the next level, so Enter
        // must buy nothing and the callback runs once.
        Assert.Equal(updates + 1, _updates);
        Assert.Contains("1 point", Texts);
        Reload();
        Assert.Equal((2, 1), (Hero.SwordMastery, Hero.WeaponMasteryPoints));
    }

    [Fact]
    public void Points_shine_only_while_they_suffice_for_a_level()
    {
        // Raises each skill to as many levels as it has books: with 5 books and level 1 it adds 4.
        // That leaves nothing to spend skill points on, so five of them stay muted while four
        // weapon points shine.
        foreach (MasteryType skill in (MasteryType[])[MasteryType.Bash, MasteryType.Lockpick, MasteryType.Toxicology])
            Hero.AddMasteryLevel(skill, BookRecord.FromCSV().Count(book => book.MasteryType == skill) - Hero.GetMasteryLevel(skill));
        Hero.AddWeaponMasteryPoints(4, Reason);
        Hero.AddSkillPoints(5, Reason);

        OpenMasteries();

        Assert.Equal((Theme.Good, Theme.Muted), (ColourOf("4 points"), ColourOf("5 points")));

        Colour ColourOf(string text) => All<Label>().Single(label => label.Text == text).Colour;
    }

    /// <summary>
    /// The first row fails for want of points, the second because the level is still locked.
    /// </summary>
    [Theory]
    [InlineData("Unlock Sword 2", "TooltipNotEnoughCombatMastery")]
    [InlineData("Sword 3", "TooltipMasteryLocked")]
    public void A_level_that_cannot_be_learned_says_why(string clicked, string textId)
    {
        Hero.AddMasteryDiscovery(MasteryType.Sword, 1);
        OpenMasteries();

        Game.ClickAt(Named<Element>(clicked).MiddleInWindow);
        Settle();

        Assert.Contains(TextEntryRecord.GetTextForId(textId), Texts);
        Assert.Equal(1, Hero.SwordMastery);
    }

    [Fact]
    public void Each_tab_keeps_at_most_one_bar_open_and_opening_one_marks_its_books_seen()
    {
        OpenMasteries();
        // Added after the popup has opened, so it can't have been marked as seen on opening.
        Hero.UnseenBooks.Add(BookRecord.GetBookRecord(MasteryType.Bash, 2));
        Assert.Equal([MasteryType.Sword], Expanded);

        Click("Bow bar", "Skill tab");
        Assert.Empty(Expanded);
        Assert.Single(Hero.UnseenBooks);
        Click("Bash bar", "Combat tab");
        Assert.Empty(Hero.UnseenBooks);
        // The Bow's bar stayed open while the other tab was in view.
        Assert.Equal([MasteryType.Bow], Expanded);
        Click("Bow bar");
        Assert.Empty(All<MasteryLevelItem>());

        Close();
        // Unlike the hero screen, this popup ends normally when its token is cancelled.
        Assert.True(Visit.IsCompletedSuccessfully);
    }

    [Fact]
    public void The_tutorial_leads_to_heal()
    {
        new SampleHero { IsNewPlayer = true, RunsWon = 2 }.Apply();
        Hero.AddSpellMasteryPoints(1, Reason);
        // Fireball is on offer as well, so the pointer has to prefer Heal.
        Hero.AddMasteryDiscovery(MasteryType.Fireball, 1);
        Hero.AddMasteryDiscovery(MasteryType.Heal, 1);
        StartTutorial();
        OpenMasteries();

        Assert.Equal("Heal bar", PointedAt);
        Click("Heal bar");
        Assert.Equal("Unlock Heal 1", PointedAt);
        Click("Unlock Heal 1");
        Assert.Null(PointedAt);
    }

    void OpenMasteries() => Open(MasteryPopup.Template, (screen, token) => screen.OpenAsync(Hero, () => _updates++, token));
}
