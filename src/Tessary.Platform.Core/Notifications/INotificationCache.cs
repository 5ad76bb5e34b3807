namespace Tessary.Platform.Notifications;

/// <summary>The notifications that were scheduled and not heard of since, by their ids, kept from one start to the next.</summary>
interface INotificationCache
{
    IReadOnlyDictionary<string, ScheduledNotification> ScheduledNotifications { get; }

    void Add(string id, DateTime fireDate);

    void Remove(string id);

    /// <summary>The ids of those whose time has come.</summary>
    List<string> GetExpiredNotifications();

    void ClearExpiredNotifications();

    void Save();

    /// <summary>Forgets all, and deletes the file.</summary>
    void Clear();
}
