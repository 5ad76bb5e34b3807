using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tessary.Platform.Notifications;

namespace Tessary.Platform.Desktop;

/// <summary>
/// All that the desktop's notification layer keeps from one start to the next; of a notification, that is what a desktop can show.
/// Its JSON is made by hand, since the serializer's first look at these types would take a large share of the platform's start.
/// </summary>
sealed class NotificationBook
{
    public const string FileName = "desktop-notifications.json";

    public int LastId { get; set; }
    public List<NotificationChannel> Channels { get; } = [];
    public List<NotificationIntent> Scheduled { get; } = [];

    /// <summary>The ids of those that were shown, and not taken back since.</summary>
    public List<int> Delivered { get; } = [];

    /// <summary>The desktop's names for the messages that it shows.</summary>
    public List<string> Messages { get; } = [];

    /// <summary>An empty one if the file is missing or torn.</summary>
    public static NotificationBook Read(IFiles files)
    {
        string path = PathIn(files);
        try
        {
            return files.Exists(path) ? BookFrom(JsonElement.Parse(files.Read(path))) : new();
        }
        catch (Exception error) when (
            error is JsonException or InvalidOperationException or KeyNotFoundException or FormatException || SafeFile.IsDiskTrouble(error))
        {
            files.Discard(path, error);
            return new();
        }
    }

    public void Write(IFiles files)
    {
        string path = PathIn(files);
        var json = new JsonObject
        {
            ["lastId"] = LastId,
            ["channels"] = new JsonArray([.. Channels.ConvertAll(ToJson)]),
            ["scheduled"] = new JsonArray([.. Scheduled.ConvertAll(ToJson)]),
            ["delivered"] = new JsonArray([.. Delivered]),
            ["messages"] = new JsonArray([.. Messages]),
        };
        try
        {
            files.Write(path, Encoding.UTF8.GetBytes(json.ToJsonString()));
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            Log.Warning($"[Platform] {path} can't be written: {error.Message}");
        }
    }

    static string PathIn(IFiles files) => Path.Combine(files.DataFolder, FileName);

    static NotificationBook BookFrom(JsonElement json)
    {
        var book = new NotificationBook { LastId = json.GetProperty("lastId").GetInt32() };
        foreach (JsonElement channel in json.GetProperty("channels").EnumerateArray())
            book.Channels.Add(ChannelFrom(channel));
        foreach (JsonElement entry in json.GetProperty("scheduled").EnumerateArray())
            book.Scheduled.Add(EntryFrom(entry));
        foreach (JsonElement id in json.GetProperty("delivered").EnumerateArray())
            book.Delivered.Add(id.GetInt32());
        if (json.TryGetProperty("messages", out JsonElement messages))   // older games kept none
            book.Messages.AddRange(messages.EnumerateArray().Select(message => message.GetString() ?? ""));
        return book;
    }

    static JsonObject ToJson(NotificationChannel channel) => new()
    {
        ["id"] = channel.Id,
        ["name"] = channel.Name,
        ["description"] = channel.Description,
        ["importance"] = (int)channel.NotificationImportance,
        ["canBypassDnd"] = channel.CanBypassDnd,
        ["canShowBadge"] = channel.CanShowBadge,
        ["enableLights"] = channel.EnableLights,
        ["enableVibration"] = channel.EnableVibration,
        ["vibrationPattern"] = channel.VibrationPattern is { } pattern ? new JsonArray([.. pattern]) : null,
        ["lockScreenVisibility"] = (int)channel.LockScreenVisibility,
    };

    static NotificationChannel ChannelFrom(JsonElement json) => new(Text(json, "id"), Text(json, "name"), Text(json, "description"))
    {
        NotificationImportance = (NotificationImportance)json.GetProperty("importance").GetInt32(),
        CanBypassDnd = json.GetProperty("canBypassDnd").GetBoolean(),
        CanShowBadge = json.GetProperty("canShowBadge").GetBoolean(),
        EnableLights = json.GetProperty("enableLights").GetBoolean(),
        EnableVibration = json.GetProperty("enableVibration").GetBoolean(),
        VibrationPattern = json.GetProperty("vibrationPattern") is { ValueKind: JsonValueKind.Array } pattern
            ? [.. pattern.EnumerateArray().Select(beat => beat.GetInt64())]
            : null,
        LockScreenVisibility = (LockScreenVisibility)json.GetProperty("lockScreenVisibility").GetInt32(),
    };

    static JsonObject ToJson(NotificationIntent entry) => new()
    {
        ["id"] = entry.Id,
        ["channel"] = entry.Channel,
        ["title"] = entry.Notification.Title,
        ["text"] = entry.Notification.Text,
        ["fireTime"] = entry.Notification.FireTime,
        ["intentData"] = entry.Notification.IntentData,
    };

    static NotificationIntent EntryFrom(JsonElement json) => new(
        json.GetProperty("id").GetInt32(),
        Text(json, "channel"),
        new(Text(json, "title"), Text(json, "text"), json.GetProperty("fireTime").GetDateTime()) { IntentData = Text(json, "intentData") });

    static string Text(JsonElement json, string name) => json.GetProperty(name).GetString() ?? "";
}
