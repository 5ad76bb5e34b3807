/*
 * Checks which reminders the game hands to the system when the player leaves, and what becomes of
 * them on return. The constructor starts a headless game on a Phone with a
 * RecordingNotificationLayer, then builds the platform and the app on top. A test arranges the
 * hero's timers, sets HasFocus to false to set off the scheduling, and reads _system.Scheduled or
 * the log. The filter for reminders of one night is called directly instead.
 */
using Tessary.Platform;
using Tessary.Platform.Desktop;
using Vantor.App;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Notifications;

namespace Vantor.Tests.Notifications;

public sealed class ReminderTests : IDisposable
{
    readonly RecordingNotificationLayer _system = new();
    /// <summary>
    /// Permission is given from the start, so only the test of a refusal has to take it away.
    /// </summary>
    readonly Phone _phone = new() { HasPermission = true };
    readonly List<LogEntry> _log = [];
    readonly HeadlessGame _game;

    public ReminderTests()
    {
        _game = Game.Headless(new() { LogSinks = [_log.Add] });
        PlayerState.InitialiseWithoutPersistence();
        // Both replacements come before the platform is built, so that it finds the phone and the
        // recording layer in place.
        _phone.Install();
        DesktopLayer.Current.Replace<INotificationLayer>(_system);
        Main.Platform = GamePlatform.Build(PlatformEnvironment.Production);
        Main.Create(wasDataMigrated: false);
    }

    static CharacterData Hero => PlayerState.CharacterData;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Empty_slots_announce_the_next_quest_and_the_last_until_the_player_returns()
    {
        QuestTweakable.Instance = QuestTweakable.Instance with { NewQuestSpawnIntervalMinutes = 60 };
        Hero.AddTrophies(30, "Test");
        for (int slot = 0; slot < 3; slot++)
            Hero.ClaimQuestSlot();
        Hero.ActiveQuests.Clear();
        Hero.AddQuestToLog(QuestCollection.FromCSV()[0], allowDifficulties: false);
        // Starts the wait for the slots at the game's present time, from which the hours below are
        // counted.
        Hero.DebugSetQuestSlotTimeStamp(_game.Now.ToUnixTimeSeconds());

        _game.HasFocus = false;

        // One slot fills every 60 minutes, so the first of the three is due after one hour, at 13,
        // and the last after three, at 15. The one in between gets no reminder.
        Assert.Equal(
            [("Orlenne needs you!", 15), ("New Quest Available", 13)],
            _system.Scheduled.Select(reminder => (reminder.Title, reminder.FireTime.Hour)));
        // One quest in the log and three new ones make four.
        Assert.StartsWith("You have 4 quests", _system.Scheduled[0].Text);

        _game.HasFocus = true;
        Assert.Empty(_system.Scheduled);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-8)]
    [InlineData(11)]
    public void A_restock_at_night_is_announced_in_the_players_morning(int hoursEast)
    {
        _game.TimeZone = TimeZoneInfo.CreateCustomTimeZone("Home", TimeSpan.FromHours(hoursEast), null, null);
        // The clock shows 22:45 at the player's home in each case, so the expected 8:00 is the
        // same for all offsets. Mixing up local time and UTC would shift it by hoursEast.
        _game.Now = new(2030, 1, 1, 22, 45, 0, _game.TimeZone.BaseUtcOffset);
        Hero.RerollBaitShopItems(forced: true);

        _game.HasFocus = false;

        Assert.Equal(
            [("New Shop Items Available", new(2030, 1, 2, 8, 0, 0))],
            _system.Scheduled.Select(reminder => (reminder.Title, reminder.FireTime)));
    }

    /// <summary>
    /// A feeding one minute away is announced, one three seconds away is too close, and with
    /// reminders switched off there is none.
    /// </summary>
    [Theory]
    [InlineData(true, 60, 1)]
    [InlineData(true, 3, 0)]
    [InlineData(false, 60, 0)]
    public void Hunger_is_announced_if_the_player_wants_it_and_it_is_not_upon_him(bool isWanted, int secondsLeft, int reminders)
    {
        NotificationScheduler.Enabled = isWanted;
        BeginAFeedingPeriod();
        // The clock is set from the feeding time and not the other way round, so the test holds
        // for any feeding frequency.
        _game.Now = Hero.GetNextPetFeedingTime().AddSeconds(-secondsLeft);

        _game.HasFocus = false;

        Assert.Equal(reminders, _system.Scheduled.Count(reminder => reminder.Title == "Feeding time!"));
    }

    [Fact]
    public void A_refused_reminder_is_not_logged_as_sent()
    {
        BeginAFeedingPeriod();
        _phone.HasPermission = false;

        _game.HasFocus = false;

        Assert.Contains(_log, entry => entry.Level == LogLevel.Warning && entry.Text.Contains("without authorization"));
        // The warning alone would not rule out that the reminder is also logged as a success.
        Assert.DoesNotContain(_log, entry => entry.Text.Contains("SENT"));
    }

    [Fact]
    public void Of_the_reminders_of_one_night_only_the_last_is_left_for_the_morning()
    {
        // 23 o'clock and 3 o'clock on the next day belong to one night, and both would be put off
        // to the same morning. The one at 15 lies outside it and is left alone.
        Notification[] reminders = [At(day: 1, hour: 23), At(day: 1, hour: 15), At(day: 2, hour: 3)];

        var kept = NotificationScheduler.FilterRelatedNotifications(reminders, new(QuietHours.Mode.PreferPostpone, 0, 10));

        // The survivor keeps its own hour, 3 and not 8, so the filter drops reminders but does not
        // move them. Sorting keeps the test free of the order in which they are returned.
        Assert.Equal([3, 15], kept.Select(reminder => reminder.FireTime.Hour).Order());

        static Notification At(int day, int hour) => new(NotificationScheduler.ChannelIdMain, "Title", "Text", new(2030, 1, day, hour, 0, 0));
    }

    [Fact]
    public void A_developers_reminder_replaces_the_others_and_comes_even_at_night()
    {
        _game.Now = new(2030, 1, 1, 23, 0, 0, TimeSpan.Zero);
        BeginAFeedingPeriod();
        _game.HasFocus = false;

        NotificationScheduler.DebugAddSingleNotification();
        // The reminder is due ten seconds after 23:00 and is not moved to the morning. Single also
        // shows that the feeding reminder is gone.
        Assert.Equal(new(2030, 1, 1, 23, 0, 10), Assert.Single(_system.Scheduled).FireTime);

        NotificationScheduler.DebugClearNotifications();
        Assert.Empty(_system.Scheduled);
    }

    [Fact]
    public void A_developer_can_hurry_reminders_and_keep_them_over_a_return()
    {
        PetsTweakable.Instance = PetsTweakable.Instance with { PetFeedingFrequencyMinutes = 120 };
        // Has to be set before focus is lost, because the reminders are timed at that moment.
        NotificationScheduler.DebugFastNotifications = true;
        BeginAFeedingPeriod();
        _game.HasFocus = false;

        // Set between leaving and returning: the reminder is already scheduled, and the return,
        // which would otherwise clear it, now leaves it there.
        NotificationScheduler.DebugNotifications = NotificationScheduler.DebugSkipNormalNotificationsFlow = true;
        _game.HasFocus = true;

        // The 120 minutes have shrunk to 6, a twentieth. The clock has not moved since the feeding
        // period began.
        Assert.Equal(_game.Now.DateTime.AddMinutes(6), Assert.Single(_system.Scheduled).FireTime);
    }

    static void BeginAFeedingPeriod()
    {
        PlayerState.DebugBag.Pets.Add(Pet.CreatePet(PetType.Tiger, level: 1)!);
        // The result is not used. The call is made for its effect on the hero, whose feeding time
        // the tests go by.
        Hero.GetPetFeedingData();
    }
}
