using CorvaneCore.Logging;
using Vantor.Hero.Quests;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>Tells of challenges that advance, three at a time. The others wait their turn, and none is dropped.</summary>
public sealed class ProgressChallengeNotificationContainer : Component
{
    const int MostToasts = 3;

    public static readonly Template<ProgressChallengeNotificationContainer, Column> Template = new("Challenge toasts", (container, column) =>
    {
        (column.Spacing, column.IgnoresPointer) = (12, true);
        for (int i = 0; i < MostToasts; i++)
            container._toasts.Add(column.Create(ProgressChallengeNotification.Template));
    });

    static readonly ILogger Logger = LogManager.GetLogger<ProgressChallengeNotificationContainer>();

    readonly List<ProgressChallengeNotification> _toasts = [];
    readonly Queue<ProgressChallengeTracker> _pendingTrackers = [];
    Colour _backgroundColor;

    public void ConfigureNotificationColor(Colour colour) => _backgroundColor = colour;

    public void UpdateProgress(ProgressChallengeTracker tracker)
    {
        Logger.LogTrace($"Progress updated for tracker {tracker.GetDescription()}");
        _pendingTrackers.Enqueue(tracker);
    }

    protected override void OnUpdate()
    {
        while (_pendingTrackers.TryPeek(out ProgressChallengeTracker? tracker) && ToastFor(tracker) is { } toast)
            toast.Configure(_pendingTrackers.Dequeue(), _backgroundColor);
    }

    // A toast is free when it has hidden itself, not when the HUD around it is hidden.
    ProgressChallengeNotification? ToastFor(ProgressChallengeTracker tracker)
    {
        foreach (ProgressChallengeNotification toast in _toasts)
        {
            if (toast.Tracker == tracker)
                return toast;
        }
        return _toasts.Find(static toast => !toast.Object.IsActive);
    }
}
