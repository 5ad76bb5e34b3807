/*
 * Loads the small test scenes in a headless game and checks that they behave as a tool for trying
 * things out by hand. The scenes reopen a closed popup, show which of several waits ended first,
 * turn an avatar by dragging, set up a sample hero and change the log levels. There is no shared
 * state: a test creates its own game, disposes it at the end, and runs a little time after loading
 * so that the scene is ready.
 */
using CorvaneCore.Logging;
using Vantor.Gameplay.Avatars;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Screens.Quests;
using Vantor.Prototypes;
using Vantor.Tessary;
using Vantor.Tests.App;

namespace Vantor.Tests.Interface.Screens;

public sealed class ScreenSceneTests
{
    [Theory]
    [InlineData("BackpackPopupTest", typeof(BackpackPopup))]
    [InlineData("QuestGoalsPopupTest", typeof(QuestGoalsPopup))]
    public void A_popup_closes_by_Esc_by_its_button_and_by_a_click_beside_it_and_its_scene_opens_it_again(string scene, Type popup)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening(scene));
        Action[] ways = [() => game.Strike(Key.Escape), () => game.Click("Close"), () => game.ClickAt(new(10, 400))];
        game.Run(seconds: 1);

        foreach (Action close in ways)
        {
            // Searched anew in each round, because the previous popup was destroyed. Finding
            // exactly one shows that the scene has opened the next.
            Component open = game.World.FindAll<Component>().Single(popup.IsInstanceOfType);
            close();
            game.Run(seconds: 1);
            Assert.True(open.IsDestroyed);
        }
    }

    [Fact]
    public void The_first_of_three_waits_wins_each_round()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening("PopupTest"));
        game.Run(seconds: 0.1f);
        Label verdict = game.Scenes.Current.Find<Label>()!;

        game.Click("Image");
        Assert.Equal("imageTask", verdict.Text);
        game.ClickAt(new(10, 10));
        Assert.Equal("rectTransformTask", verdict.Text);
        // The third wait is won by time alone, with no click for a little over an hour. At a tenth
        // of a second a step, that is about 36,010 steps.
        game.Step = 0.1f;
        game.Run(seconds: 3601);
        Assert.Equal("myTask: 42", verdict.Text);
    }

    [Fact]
    public void Only_the_first_drag_turns_the_avatar_by_half_a_degree_a_pixel()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening("AvatarSelectionTest"));
        game.Run(seconds: 0.1f);

        // The same drag is made twice, and the second must change nothing; if it counted too, the
        // angle would be doubled.
        for (int drag = 0; drag < 2; drag++)
        {
            game.Pointer.MoveTo(new(200, 300));
            game.Pointer.Press(isSure: true);
            foreach (float x in (float[])[220, 270, 320])   // it counts from where the press became a drag
            {
                game.Pointer.MoveTo(new(x, 300));
                game.Run(seconds: 0.1f);
            }

            game.Pointer.Release();
            game.Run(seconds: 0.1f);
        }

        Vector3 ahead = game.World.Find<PlayerController>()!.Object.Forward;
        // The angle is measured from the Z axis towards X. The press becomes a drag at 220 and
        // ends at 320, so 100 pixels at half a degree give 50 degrees, and dragging to the right
        // turns him to the negative side.
        Assert.Equal(-50, float.RadiansToDegrees(MathF.Atan2(ahead.X, ahead.Z)), tolerance: 0.1f);
    }

    [Fact]
    public void A_sample_hero_reports_only_what_was_done_to_him()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        // Started before the scene is loaded, because the hero is set up during loading and those
        // are the reports in question.
        var reports = Reports.FromNowOn();

        game.RunUntilDone(game.Scenes.Load("BackpackPopupTest"));
        game.Run(seconds: 0.1f);

        Assert.Contains(reports.Events, report => report.Name == nameof(AnalyticsEventName.XpAmountChanged));
        Assert.DoesNotContain(reports.Events, report => report.Name == nameof(AnalyticsEventName.TrophyAmountChanged));
    }

    [Fact]
    public void A_scene_that_logs_everything_puts_the_levels_back()
    {
        List<LogEntry> logged = [];
        using HeadlessGame game = Game.Headless(TestScenes.Setup with { LogSinks = [logged.Add] });
        // At this level an information entry is dropped, so "inside" can only arrive if the scene
        // lowers the level, and "outside" only if leaving the scene fails to restore it. One
        // logger is used for both, so the change has to reach loggers that already exist.
        LogManager.Reset(CorvaneCore.Logging.LogLevel.Warning);
        ILogger probe = LogManager.GetLogger("Probe");

        game.RunUntilDone(game.Scenes.Load("InventoryTest"));
        probe.LogInformation("inside");
        game.RunUntilDone(game.Scenes.Load("cells"));
        probe.LogInformation("outside");

        Assert.Contains(logged, entry => entry.ToString().Contains("inside"));
        Assert.DoesNotContain(logged, entry => entry.ToString().Contains("outside"));
    }
}
