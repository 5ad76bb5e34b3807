using System.Text.Json;
using Tessary.Platform.Notifications;

namespace Tessary.Platform.Desktop;

/// <summary>All that the desktop's notification layer keeps from one start to the next.</summary>
sealed class NotificationBook
{
    public const string FileName = "desktop-notifications.json";

    static readonly JsonSerializerOptions Strict =
        new(PlatformJson.Options) { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    public int LastId { get; set; }
    public List<NotificationChannel> Channels { get; init; } = [];
    public List<NotificationIntent> Scheduled { get; init; } = [];

    /// <summary>The ids of those that were shown, and not taken back since.</summary>
    public List<int> Delivered { get; init; } = [];

    /// <summary>An empty one if the file is missing or torn.</summary>
    public static NotificationBook Read(IFiles files)
    {
        string path = PathIn(files);
        if (!files.Exists(path))
            return new();
        try
        {
            NotificationBook? book = JsonSerializer.Deserialize<NotificationBook>(files.Read(path), Strict);
            return book?.Scheduled.TrueForAll(entry => entry is not null) == true ? book : throw new JsonException("It has a gap.");
        }
        catch (Exception error) when (error is JsonException || SafeFile.IsDiskTrouble(error))
        {
            files.Discard(path, error);
            return new();
        }
    }

    /// <summary>If the disk refuses, reminders still come while the game runs.</summary>
    public void Write(IFiles files)
    {
        try
        {
            files.Write(PathIn(files), JsonSerializer.SerializeToUtf8Bytes(this, PlatformJson.Options));
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            Log.Warning($"[Notification] {FileName} can't be written: {error.Message}");
        }
    }

    static string PathIn(IFiles files) => Path.Combine(files.DataFolder, FileName);
}
