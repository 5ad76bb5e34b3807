using static Vantor.Hero.Saving.SavedTime;

namespace Vantor.Hero;

/// <summary>
/// When something was last rolled, and what has been sold since. The time is also the seed of the goods, and the marks point into
/// those goods: so a roll changes both together.
/// </summary>
/// <param name="minutes">How long a roll lasts.</param>
sealed class RestockClock(Func<int> minutes)
{
    /// <summary>In Unix seconds; 0 before the first roll.</summary>
    public long RollTime { get; set; }

    /// <summary>A bit for each slot.</summary>
    public int SoldSlots { get; set; }

    public DateTimeOffset NextRollTime => DateTimeOffset.FromUnixTimeSeconds(RollTime).AddMinutes(minutes());

    public bool IsDue => LiesInFuture(RollTime) || Now > NextRollTime;

    /// <summary>The same, by a clock that drops the parts of a second.</summary>
    public bool IsDueInWholeSeconds => LiesInFuture(RollTime) || Now.ToUnixTimeSeconds() > NextRollTime.ToUnixTimeSeconds();

    /// <summary>Now, but never at the former time again: two rolls in one second would bring the same goods.</summary>
    public void Roll(int minutesBack = 0)
    {
        long now = Now.ToUnixTimeSeconds();
        RollTime = (LiesInFuture(RollTime) ? now : Math.Max(now, RollTime + 1)) - minutesBack * 60L;
        SoldSlots = 0;
    }

    public void MarkSold(int slot) => SoldSlots |= 1 << slot;

    public bool IsSold(int slot) => (SoldSlots & 1 << slot) != 0;
}
