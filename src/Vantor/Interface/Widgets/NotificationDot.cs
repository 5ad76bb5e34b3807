/*
 * Switches one badge between a pulsing counter, a countdown and being hidden. Both ways of showing
 * it first stop a running countdown, then go through Show, which sets colours and visible elements
 * and activates the row. At most one countdown is current, held by _countdown and linked to the
 * component's own Token.
 */
namespace Vantor.Interface.Widgets;

/// <summary>The badge on a button: a count or an exclamation mark with perhaps a word beside it, or a countdown.</summary>
public sealed partial class NotificationDot : Component
{
    CancellationTokenSource? _countdown;

    public enum CounterAppearance { Plain, NewItems, Actionable }

    /// <summary>An amount below 1 shows the exclamation mark.</summary>
    public void ShowCounterNotification(CounterAppearance appearance, int counterAmount, string? ribbonText = null)
    {
        if (ColourOf(appearance) is not { } colour)
        {
            HideNotification();
            return;
        }
        // A countdown left running would go on writing its time into the ribbon.
        StopCountdown();
        _counter.Text = counterAmount > 0 ? $"{counterAmount}" : "!";
        Show(colour, ribbonText, isTimer: false);
        _animation.Play(Pulse);
    }

    public void SetExclamationNotification(bool isVisible)
    {
        if (isVisible)
            ShowCounterNotification(CounterAppearance.Plain, -1);
        else
            HideNotification();
    }

    /// <summary>Counts down by the wall clock. At the end it tells so and stays as it is.</summary>
    public void ShowTimerNotification(DateTimeOffset countdownTarget, Action? actionAtEnd = null)
    {
        StopPulse();
        StopCountdown();
        // This comes before CountDown, which writes the real time at once. For a target already
        // past, 00:00 stays and actionAtEnd runs before this method returns.
        Show(TimerColour, TimeText(TimeSpan.Zero), isTimer: true);
        _countdown = CancellationTokenSource.CreateLinkedTokenSource(Token);
        CountDown(countdownTarget, actionAtEnd, _countdown.Token).Drop(this);
    }

    public void HideNotification()
    {
        StopPulse();
        StopCountdown();
        Object.IsActive = false;
    }

    static string TimeText(TimeSpan left) => left.TotalHours > 1 ? $"{left:h\\:mm\\:ss}" : $"{left:mm\\:ss}";

    async Task CountDown(DateTimeOffset target, Action? atEnd, CancellationToken token)
    {
        // The clock is read anew in each round, so late frames don't add up to an error.
        // Cancelling ends the wait by an exception, which skips atEnd.
        while (target - Game.Clock.GetUtcNow() is { Ticks: > 0 } left)
        {
            _ribbon.Text = TimeText(left);
            await Frame.Delay(1, token);
        }
        atEnd?.Invoke();
    }

    void Show(Colour colour, string? ribbonText, bool isTimer)
    {
        _counter.Colour = _ribbon.Colour = colour;
        (_ribbon.Text, _ribbon.IsActive) = (ribbonText ?? "", !string.IsNullOrEmpty(ribbonText));
        (_counter.IsActive, _hourglass.IsActive) = (!isTimer, isTimer);
        Object.IsActive = true;
    }

    void StopPulse()
    {
        // Stopping is followed by the pose at 0, so that the badge isn't left in mid-pulse.
        _animation.Stop();
        _animation.Pose(Pulse, 0);
    }

    void StopCountdown()
    {
        _countdown?.Cancel();
        _countdown?.Dispose();
        // Null lets this be called again when nothing is running.
        _countdown = null;
    }
}
