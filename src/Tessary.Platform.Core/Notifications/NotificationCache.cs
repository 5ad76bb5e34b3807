/*
 * Remembers scheduled notifications by id, in memory and in a JSON file in the data folder. The
 * file is read once, on construction; Add and Remove then change only memory, so callers must call
 * Save afterwards. Clear is the exception and deletes the file at once.
 */
using System.Text.Json;
using Tessary.Platform.Desktop;
using Entries = System.Collections.Generic.OrderedDictionary<string, Tessary.Platform.Notifications.ScheduledNotification>;

namespace Tessary.Platform.Notifications;

/// <inheritdoc cref="INotificationCache"/>
sealed class NotificationCache : INotificationCache
{
    readonly IFiles _files = DesktopLayer.Current.Files;
    readonly TimeProvider _clock = Game.Current.Clock;
    readonly string _filePath;
    readonly Entries _scheduledNotifications;

    public NotificationCache(string fileName)
    {
        _filePath = Path.Combine(_files.DataFolder, fileName);
        _scheduledNotifications = Load() ?? [];
    }

    /// <summary>
    /// A live view, not a copy: don't add or remove entries while going through it.
    /// </summary>
    public IReadOnlyDictionary<string, ScheduledNotification> ScheduledNotifications => _scheduledNotifications;

    public void Add(string id, DateTime fireDate) => _scheduledNotifications[id] = new(fireDate);

    public void Remove(string id) => _scheduledNotifications.Remove(id);

    public List<string> GetExpiredNotifications()
    {
        DateTime now = _clock.GetLocalNow().DateTime;
        // A time equal to now counts as expired. The result is a list of its own, so
        // ClearExpiredNotifications can remove entries while going through it.
        return [.. _scheduledNotifications.Keys.Where(id => _scheduledNotifications[id].FireDate <= now)];
    }

    public void ClearExpiredNotifications() => GetExpiredNotifications().ForEach(Remove);

    public void Save() => OnDisk(() => _files.Write(_filePath, PlatformJson.Write(_scheduledNotifications)));

    public void Clear()
    {
        _scheduledNotifications.Clear();
        OnDisk(() => _files.Delete(_filePath));
    }

    /// <summary>
    /// Disk trouble ends in a warning and leaves the entries in memory as they are; other errors
    /// reach the caller.
    /// </summary>
    static void OnDisk(Action change)
    {
        try
        {
            change();
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            Log.Warning($"[NotificationCenter] Failed to save data due to IO error: {error.Message}");
        }
    }

    /// <summary>A file that can't be read costs a few events at most, so the next save simply replaces it.</summary>
    Entries? Load()
    {
        try
        {
            return _files.Exists(_filePath) ? PlatformJson.Read<Entries>(_files.Read(_filePath)) : null;
        }
        catch (Exception error) when (error is JsonException || SafeFile.IsDiskTrouble(error))
        {
            return null;
        }
    }
}
