using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;
using static Vantor.Interface.Widgets.NotificationDot;

namespace Vantor.Tests.Interface.Widgets;

public sealed class GaugeTests : WidgetTest
{
    [Theory]
    [InlineData(CounterAppearance.Plain, 3, null, "3")]
    [InlineData(CounterAppearance.NewItems, 0, "New!", "New! !")]
    [InlineData(CounterAppearance.Actionable, -1, "", "!")]
    [InlineData((CounterAppearance)7, 3, null, "")]
    public void A_counter_replaces_the_countdown_before_it(CounterAppearance appearance, int amount, string? ribbon, string shown)
    {
        NotificationDot dot = Screen.Create(NotificationDot.Template);
        dot.ShowTimerNotification(Game.Now.AddSeconds(2), () => Assert.Fail("The countdown was stopped."));

        dot.ShowCounterNotification(appearance, amount, ribbon);
        Game.Run(seconds: 4);

        Assert.Equal(shown, string.Join(' ', TextsOf(dot)));
    }

    [Theory]
    [InlineData(7509, "2:05:09")]
    [InlineData(3543, "59:03")]
    [InlineData(90000, "1:00:00")]
    public void A_countdown_shows_what_is_left_and_tells_its_end(int seconds, string shown)
    {
        int ends = 0;
        NotificationDot dot = Screen.Create(NotificationDot.Template);
        dot.ShowTimerNotification(Game.Now.AddSeconds(seconds), () => ends++);
        Assert.Equal([shown], TextsOf(dot));

        Game.Now += TimeSpan.FromSeconds(seconds);
        Game.Run(seconds: 3);

        Assert.Equal(1, ends);
    }

    [Theory]
    [InlineData(50, 0.35)]
    [InlineData(100, 0.7)]
    [InlineData(121, 0.847)]
    [InlineData(150, 0.968)]
    [InlineData(1000, 0.999)]
    public void More_than_full_grows_ever_less(int amount, double share) =>
        Assert.Equal(share, ProgressBarWithShadow.GetBarFillPct(amount, 100), tolerance: 0.001);

    [Fact]
    public void The_shadow_waits_after_a_loss_and_is_not_left_behind_by_healing()
    {
        ProgressBarWithShadow bar = Screen.Create(ProgressBarWithShadow.Template(Theme.Health, width: 208));
        bar.Init(100, 100);

        bar.Change(50);
        Game.Run(seconds: 0.45f);
        Expect(0.35, 0.7);
        Game.Run(seconds: 1.2f);
        Expect(0.35, 0.35);

        bar.Change(10);
        bar.Change(100);
        Game.Run(seconds: 3);
        Expect(0.7, 0.7);

        void Expect(double front, double shadow) =>
            Assert.Equal((front, shadow), (Math.Round(bar.Foreground.Value, 3), Math.Round(bar.Shadow.Value, 3)));
    }

    [Fact]
    public void The_flash_of_a_change_takes_two_seconds_to_go()
    {
        ProgressBarWithShadow bar = Screen.Create(ProgressBarWithShadow.Template(Theme.Health, width: 208));
        bar.Init(100, 100);
        Bar flash = bar.Object.FindAll<Bar>().Single(fill => fill.Opacity == 0);

        bar.Change(50);
        Game.Run(seconds: 1);

        Assert.Equal(0.5, flash.Opacity, tolerance: 0.02);
    }

    [Fact]
    public void A_health_bar_that_is_configured_again_while_it_runs_out_is_fully_seen()
    {
        HealthBar bar = Game.Scenes.Current.Create(HealthBar.Template);
        bar.Configure(100, isRequiredMonster: false);
        Game.Run(seconds: 1);
        bar.Health = 0;
        Game.Run(seconds: 0.2f);

        bar.Configure(100, isRequiredMonster: false);
        Game.Run(seconds: 1);

        Assert.Equal((true, 1), (bar.IsActive, bar.Sign.Opacity));
    }

    [Fact]
    public void A_health_bar_trails_damage_and_hides_once_the_trail_has_run_out()
    {
        HealthBar bar = Game.Scenes.Current.Create(HealthBar.Template);
        Bar[] fills = [.. bar.Object.FindAll<Bar>()];
        bar.Configure(100, isRequiredMonster: false);

        bar.Health = 60;
        Assert.Equal([1, 0.6f], fills.Select(fill => fill.Value));
        bar.Configure(60, isRequiredMonster: false);
        Assert.Equal([1f, 1f], fills.Select(fill => fill.Value));

        bar.Health = 120;
        bar.Health = 30;
        Assert.Equal(("30", 0.25f), (TextsOf(bar)[0], fills[1].Value));

        bar.Health = 0;
        Game.RunUntil(() => !bar.IsActive, atMost: 10);
        Assert.Equal(0, fills[0].Value);
        bar.Configure(50, isRequiredMonster: true);
        Assert.False(bar.IsActive);
    }
}
