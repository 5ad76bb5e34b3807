/*
 * Follows one shop reminder from the hero's reroll timer through the platform and a
 * CommandNotifier to a notification service on its own bus. The notifier is put in place before
 * the platform is built, and the player's state is set up before Main.Create. Losing focus gets
 * the reminder going, and regaining it takes the reminder off the screen.
 */
using Loopback;
using Tessary.Platform;
using Tessary.Platform.Desktop;
using Vantor.App;
using Vantor.Hero;
using Vantor.Notifications;

namespace Vantor.Tests.Notifications;

/// <summary>From the hero's timers to a real notification service. Only the clock is the test's.</summary>
public sealed class DesktopReminderTests
{
    [Fact]
    public void A_reminder_appears_on_the_desktop_when_its_time_comes_and_goes_when_the_player_returns()
    {
        // Lack holds the reason why no service can be run here, or null if one can. The empty
        // string is never shown.
        Assert.SkipWhen(NotificationDaemon.Lack is not null, NotificationDaemon.Lack ?? "");
        using HeadlessGame game = Game.Headless();
        using var desktop = new NotificationDaemon(game);
        var notifier = new CommandNotifier("Vantor", desktop.Bus);
        DesktopLayer.Current.Replace<INotifier>(notifier);
        Main.Platform = new TessaryPlatformBuilder(new TessaryPlatformOptions(shouldSkipAuthentication: true, "p", PlatformEnvironment.Production))
            .WithAnalytics("app").WithNotificationCenter(NotificationScheduler.Options).Build();
        PlayerState.InitialiseWithoutPersistence();
        Main.Create(wasDataMigrated: false);
        PlayerState.CharacterData.RerollBaitShopItems(forced: true);

        game.HasFocus = false;
        // Two seconds early: after the first run one second is still missing, and after the second
        // the time is one second past.
        game.Now = PlayerState.CharacterData.GetNextBaitShopRerollTime().AddSeconds(-2);
        game.Run(seconds: 1);
        // Without this wait, an empty screen could just mean that a reminder is still on its way.
        game.Await(notifier.Idle);
        Assert.Equal(0, desktop.OnScreen);

        game.Run(seconds: 2);
        game.Await(() => desktop.OnScreen == 1 && desktop.Printed.Contains("body: 'New items are available in city shops!'"));
        Assert.Contains("appname: 'Vantor'\n\tsummary: 'New Shop Items Available'", desktop.Printed);

        game.HasFocus = true;
        game.Await(() => desktop.OnScreen == 0);
    }
}
