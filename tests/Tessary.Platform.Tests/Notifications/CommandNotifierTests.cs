using Tessary.Platform.Desktop;

namespace Tessary.Platform.Tests.Notifications;

public sealed class CommandNotifierTests : PlatformTest
{
    public CommandNotifierTests() => Assert.SkipWhen(NotificationDaemon.Lack is not null, NotificationDaemon.Lack ?? "");

    [Fact]
    public void Any_text_is_shown_as_it_stands_and_only_the_games_own_messages_are_taken_back()
    {
        using var daemon = new NotificationDaemon(Game);
        CommandNotifier stranger = new("Mail", daemon.Bus), notifier = new("Game", daemon.Bus);
        stranger.Show("A letter", "For you");
        Game.Await(stranger.Idle);

        notifier.Show("--help", @"$(exit) \n <b> & é");
        notifier.TakeBackAll();
        Game.Await(notifier.Idle);

        Game.Await(() => daemon.Printed.Contains(@"body: '$(exit) \n &lt;b&gt; &amp; é'"));
        Assert.Contains("summary: '--help'", daemon.Printed);
        Game.Await(() => daemon.OnScreen == 1);
    }

    [Fact]
    public void Without_a_desktop_a_message_costs_a_line_of_the_log()
    {
        var notifier = new CommandNotifier("Game", sessionBus: "unix:path=/nowhere");

        notifier.Show("Hello", "Anyone?");
        Game.Await(notifier.Idle);

        Assert.True(HasLogged(LogLevel.Info, "[Notification] 'notify-send' ended with 1"));
    }
}
