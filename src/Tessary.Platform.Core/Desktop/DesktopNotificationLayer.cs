using Tessary.Platform.Notifications;

namespace Tessary.Platform.Desktop;

/// <summary>
/// Shows notifications for as long as the game runs; no desktop does it for a program that has ended.
/// It looks at the wall clock in every frame, because the game's own time stands still just when reminders fall due.
/// </summary>
sealed class DesktopNotificationLayer(DesktopLayer layer, Game game) : INotificationLayer
{
    readonly INotifier _notifier =
        layer.Library<INotifier>(() => game is HeadlessGame ? new LoggingNotifier(layer.Log) : new CommandNotifier(layer.Application.Name));

    NotificationBook _book = new();
    DateTimeOffset? _nextDue;
    bool _isWatching;

    public event Action<NotificationIntent>? NotificationReceived;

    /// <summary>What fell due while the game was closed is forgotten: nobody saw it.</summary>
    public void Initialize()
    {
        _book = NotificationBook.Read(layer.Files);
        _book.Scheduled.RemoveAll(IsDue);
        SetAlarm();
    }

    public NotificationChannel[] GetChannels() => [.. _book.Channels];

    public void RegisterChannel(NotificationChannel channel)
    {
        int place = _book.Channels.FindIndex(known => known.Id == channel.Id);
        if (place < 0)
            _book.Channels.Add(channel);
        else if (_book.Channels[place] != channel)
            _book.Channels[place] = channel;
        else
            return;
        Commit();
    }

    public void DeleteChannel(string id) => Remove(_book.Channels, channel => channel.Id == id);

    public int Send(AndroidNotification notification, string channelId)
    {
        _book.Scheduled.Add(new(++_book.LastId, channelId, notification));
        Commit();
        return _book.LastId;
    }

    public void CancelScheduled(int id) => Remove(_book.Scheduled, entry => entry.Id == id);

    public void CancelAllScheduled() => Remove(_book.Scheduled, _ => true);

    public void CancelAllDisplayed()
    {
        _book.Messages.ForEach(_notifier.TakeBack);
        _book.Messages.Clear();
        Remove(_book.Delivered, _ => true);
    }

    public NotificationStatus StatusOf(int id) =>
        _book.Scheduled.Exists(entry => entry.Id == id) ? NotificationStatus.Scheduled
        : _book.Delivered.Contains(id) ? NotificationStatus.Delivered
        : NotificationStatus.Unknown;

    /// <summary>A click on a notification starts nothing here.</summary>
    public NotificationIntent? GetOpeningIntent() => null;

    public void OpenSettings() => Log.Info("[Notification] A desktop has no page of notification settings for a single program.");

    DateTimeOffset TimeOf(NotificationIntent entry) => game.Clock.InstantOf(entry.Notification.FireTime);

    bool IsDue(NotificationIntent entry) => TimeOf(entry) <= game.Clock.GetUtcNow();

    void Remove<T>(List<T> list, Predicate<T> which)
    {
        if (list.RemoveAll(which) > 0)
            Commit();
    }

    void Commit()
    {
        _book.Write(layer.Files);
        SetAlarm();
    }

    void SetAlarm()
    {
        _nextDue = _book.Scheduled.Count > 0 ? _book.Scheduled.Min(TimeOf) : null;
        if (_nextDue is not null && !_isWatching)
            Watch().Drop();
    }

    async Task Watch()
    {
        _isWatching = true;
        await Frame.Until(() => _nextDue is null || _nextDue <= game.Clock.GetUtcNow(), CancellationToken.None);
        _isWatching = false;
        if (_book.Scheduled.Where(IsDue).MinBy(TimeOf) is { } due)
            Deliver(due);
        else
            SetAlarm();
    }

    /// <summary>Listeners come last: whatever they do or throw, the book is in order and the next alarm set.</summary>
    void Deliver(NotificationIntent due)
    {
        bool isMuted = _book.Channels.Exists(channel => channel.Id == due.Channel && !channel.Enabled);
        _book.Scheduled.Remove(due);
        if (!isMuted)
            _book.Delivered.Add(due.Id);
        Commit();
        if (isMuted)
            return;
        Show(due).Drop();
        NotificationReceived?.Invoke(due);
    }

    /// <summary>The player may have returned before the desktop names the message.</summary>
    async Task Show(NotificationIntent due)
    {
        if (await _notifier.Show(due.Notification.Title, due.Notification.Text) is not { } message)
            return;
        if (_book.Delivered.Contains(due.Id))
        {
            _book.Messages.Add(message);
            Commit();
        }
        else
        {
            _notifier.TakeBack(message);
        }
    }
}
