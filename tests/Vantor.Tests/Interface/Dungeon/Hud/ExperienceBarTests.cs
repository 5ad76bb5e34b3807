/*
 * Follows the experience bar in the city HUD from a gain to rest, through level-up popups,
 * cancellation, overlapping gains and a change of scene. Gain credits the hero first and then
 * starts the bar, which has to catch up with the hero's state. However a test gets there, it ends
 * in AssertAtRest, which compares the bar with the hero.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Popups;

namespace Vantor.Tests.Interface.Dungeon.Hud;

public sealed class ExperienceBarTests() : HudTest(DungeonUI.CityTemplate)
{
    /// <summary>
    /// The cast keeps the division from being a whole-number one, which would give 0 for every
    /// unfinished level.
    /// </summary>
    static float Share => Hero.XpWithinLevel / (float)XpLevelRecord.GetLevel(Hero.XpLevel).XpForLevel;

    /// <summary>
    /// Counts the cost of level 1 twice, which ends just past the start of level 3 as long as level
    /// 2 costs the same.
    /// </summary>
    static int TwoLevelsAndABit => (2 * XpLevelRecord.GetLevel(1).XpForLevel) + 3;

    float Fill => Part("Experience").Find<Bar>()!.Value;

    [Fact]
    public void Experience_within_a_level_runs_up_without_a_popup()
    {
        Game.RunUntilDone(Gain(3, Hud.Token));
        // The task is done before the bar is: it is only halfway to its goal here, give or take a
        // tenth of the share.
        Game.Run(UITweakable.Instance.XpBar.TimeToFillXp / 2);
        Assert.Equal(Share / 2, Fill, Share / 10);

        Game.Run(seconds: 1);

        AssertAtRest();
    }

    [Fact]
    public void Each_level_has_its_popup_and_nothing_can_be_clicked_between_them()
    {
        Task update = Gain(TwoLevelsAndABit, Hud.Token);

        foreach (string level in (string[])["2", "3"])
        {
            Game.RunFrame();
            // The button has to be out of reach before each popup as well, not only while one is
            // open.
            Assert.False(Game.Pointer.CanReach(Hud.CityBottomBar!.HeroButton));
            Game.RunUntil(Shows<LevelUpPopup>);
            Assert.Equal((level, 0), (TextOf(Part("Level")), Fill));
            // A popup may need several presses before it closes; the limit of 30 keeps a stuck one
            // from hanging the test.
            for (int presses = 0; presses < 30 && Shows<LevelUpPopup>(); presses++)
                Strike(Key.Enter);
        }
        Game.RunUntilDone(update, atMost: 1);
        Game.Run(seconds: 1);

        AssertAtRest();
    }

    [Theory]
    [InlineData(0.2f)]   // before it starts
    [InlineData(0.7f)]   // filling
    [InlineData(1.4f)]   // at its largest
    [InlineData(2.5f)]   // in the popup
    public void Cancelled_at_any_moment_it_shows_the_new_level_and_leaves_nothing_behind(float seconds)
    {
        using var screen = new CancellationTokenSource();
        Gain(TwoLevelsAndABit, screen.Token).Drop();
        Game.Run(seconds);

        // The hero has the experience already, so cancelling skips the show and must jump straight
        // to the final level.
        screen.Cancel();
        Game.Run(seconds: 0.1f);

        AssertAtRest();
    }

    [Fact]
    public void A_second_gain_takes_over_from_where_the_first_was_going()
    {
        Game.RunUntilDone(Gain(2, Hud.Token));
        float first = Share;
        Game.Run(seconds: 0.1f);

        Gain(2, Hud.Token).Drop();
        // The second gain makes the bar jump to the first one's goal at once, and it moves on from
        // there.
        Assert.Equal(first, Fill);
        Game.Run(seconds: 0.1f);
        Assert.InRange(Fill, first + 0.001f, Share - 0.001f);
        Game.Run(UITweakable.Instance.XpBar.TimeToFillXp);

        AssertAtRest();
    }

    [Fact]
    public void The_bar_of_the_next_scene_takes_over_and_without_a_bar_nothing_waits()
    {
        Gain(TwoLevelsAndABit, CancellationToken.None).Drop();
        Game.Run(seconds: 1.2f);
        Game.RunUntilDone(Game.Scenes.Load("City"));
        // The new scene has no bar yet, so the update must return a finished task instead of
        // waiting for one.
        Assert.True(Gain(TwoLevelsAndABit, CancellationToken.None).IsCompletedSuccessfully);

        Game.Scenes.Current.Create(DungeonUI.CityTemplate);
        Game.RunFrame();
        // The new bar must also account for the levels gained while there was none.
        Game.RunUntilDone(Gain(1, CancellationToken.None));
        Game.Run(seconds: 1);

        AssertAtRest();
    }

    static Task Gain(int xp, CancellationToken token)
    {
        Hero.AddXp(xp, "Test");
        return ExperienceBar.UpdateXpAndLevelAsync(token);
    }

    void AssertAtRest()
    {
        // A scale of one shows that no growth from the animation is left over.
        Assert.Equal(($"{Hero.XpLevel}", Share, Vector3.One), (TextOf(Part("Level")), Fill, Part("Experience").Scale));
        Assert.False(Shows<LevelUpPopup>());
        Assert.True(Game.Pointer.CanReach(Part("Hero")));
    }
}
