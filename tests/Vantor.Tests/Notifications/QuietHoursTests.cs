/*
 * Checks to which edge of the night a planned time is moved, and when the move is longer than the
 * mode allows.
 */
using Vantor.Notifications;
using static Vantor.Notifications.QuietHours;

namespace Vantor.Tests.Notifications;

/// <summary>
/// The night in these rows runs from 22 to 8, which is written as 32 when it falls on the next day.
/// At 3 both edges are five hours away: Nearest then picks the later one, and refuses because only
/// two hours are allowed.
/// </summary>
public sealed class QuietHoursTests
{
    // Times are hours since one midnight.
    [Theory]
    [InlineData(Mode.AlwaysAllow, 0, 0, 3, 3, true)]
    [InlineData((Mode)4, 0, 0, 3, 3, true)]
    [InlineData(Mode.PreferPostpone, 0, 10, 23.5, 32, true)]
    [InlineData(Mode.PreferPostpone, 0, 10, 22, 32, true)]
    [InlineData(Mode.PreferPostpone, 0, 10, 7.75, 8, true)]
    [InlineData(Mode.PreferPostpone, 0, 0, 8, 8, true)]
    [InlineData(Mode.PreferExpedite, 2, 0, 22, 22, true)]
    [InlineData(Mode.PreferExpedite, 2, 0, 25, 22, false)]
    [InlineData(Mode.Nearest, 2, 2, 23, 22, true)]
    [InlineData(Mode.Nearest, 2, 2, 6.5, 8, true)]
    [InlineData(Mode.Nearest, 2, 2, 3, 8, false)]
    public void A_time_in_the_night_moves_to_one_of_its_edges(Mode mode, int earlier, int later, double fire, double adjusted, bool isAllowed)
    {
        var midnight = new DateTime(2030, 5, 1);

        // The time is checked for refused moves too: 25 with two hours allowed gives false, yet
        // still yields 22.
        Assert.Equal(isAllowed, new QuietHours(mode, earlier, later).TryAdjust(midnight.AddHours(fire), out DateTime time));
        Assert.Equal(midnight.AddHours(adjusted), time);
    }
}
