/*
 * Checks the notifier that shows messages through the desktop's command, against a notification
 * daemon on a bus of its own. Showing and taking back go on in the background, so the tests await
 * Idle or the daemon's state before they look. A second notifier called "Mail" plays another
 * program, whose message must outlast whatever the game takes back. Where the daemon cannot be
 * used, the tests are skipped with the reason.
 */
using Tessary.Platform.Desktop;
using Tessary.Platform.Notifications;

namespace Tessary.Platform.Tests.Notifications;

public sealed class CommandNotifierTests : PlatformTest
{
    CommandNotifier _notifier = null!;

    public CommandNotifierTests() => Assert.SkipWhen(NotificationDaemon.Lack is not null, NotificationDaemon.Lack ?? "");

    [Fact]
    public void Any_text_is_shown_as_it_stands_and_only_the_games_own_messages_are_taken_back()
    {
        using var daemon = new NotificationDaemon(Game);
        CommandNotifier stranger = new("Mail", daemon.Bus), notifier = new("Game", daemon.Bus);
        stranger.Show("A letter", "For you");
        Game.Await(stranger.Idle);

        // The title looks like a command option and the text holds shell syntax and markup. Both
        // must arrive as plain text, with the markup escaped in the body.
        notifier.TakeBack(Game.Await(notifier.Show("--help", @"$(exit) \n <b> & é"))!);
        Game.Await(notifier.Idle);

        Game.Await(() => daemon.Printed.Contains(@"body: '$(exit) \n &lt;b&gt; &amp; é'"));
        Assert.Contains("summary: '--help'", daemon.Printed);
        // The one that is left is the stranger's letter.
        Game.Await(() => daemon.OnScreen == 1);
    }

    /// <summary>
    /// With "nothing" the daemon goes on, so two messages become one. With "service" or "desktop"
    /// it starts afresh and the stranger's letter may get the number that the game remembers, yet
    /// it must stay.
    /// </summary>
    [Theory]
    [InlineData("nothing")]
    [InlineData("service")]
    [InlineData("desktop")]
    public void What_an_earlier_game_has_left_on_the_desktop_is_taken_back_unless_the_count_has_begun_anew(string restarted)
    {
        using var daemon = new NotificationDaemon(Game);
        INotificationCenter center = OpenCenter(daemon);
        center.ScheduleLocalNotification(new Notification("Feeding time!", "Your pets are hungry.", FireTime: Game.Now.DateTime.AddHours(1)));
        Game.Now += TimeSpan.FromHours(1);
        Game.Await(() => daemon.OnScreen == 1);
        Game.Await(_notifier.Idle);
        Game.RunFrame();

        Restart();
        using NotificationDaemon? next = restarted == "desktop" ? new(Game) : null;
        if (restarted == "service")
            daemon.Restart(Game);
        var stranger = new CommandNotifier("Mail", (next ?? daemon).Bus);
        stranger.Show("A letter", "For you");
        Game.Await(stranger.Idle);
        OpenCenter(next ?? daemon).ClearNotificationsFromStatusBar();
        Game.Await(_notifier.Idle);

        Game.Await(() => (next ?? daemon).OnScreen == 1);
    }

    [Fact]
    public void Without_a_desktop_a_message_costs_a_line_of_the_log()
    {
        var notifier = new CommandNotifier("Game", sessionBus: "unix:path=/nowhere");

        notifier.Show("Hello", "Anyone?");
        Game.Await(notifier.Idle);

        Assert.True(HasLogged(LogLevel.Info, "[Notification] 'notify-send' ended with 1"));
    }

    INotificationCenter OpenCenter(NotificationDaemon daemon)
    {
        // Has to come before Build, so that the new center gets this notifier, whose Idle the test
        // can then await.
        Layer.Replace<INotifier>(_notifier = new("Game", daemon.Bus));
        Platform = (TessaryPlatform)Builder(logsIn: false).WithAnalytics("app", new() { CustomAnalytics = new RecordingAnalytics() })
            .WithNotificationCenter(new([new("main", "Main", "Reminders")])).Build();
        return Platform.NotificationCenter!;
    }
}
