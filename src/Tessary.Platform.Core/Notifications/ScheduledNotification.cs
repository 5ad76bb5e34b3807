using System.Text.Json.Serialization;

namespace Tessary.Platform.Notifications;

/// <summary>What the cache remembers of a notification.</summary>
readonly record struct ScheduledNotification(
    [property: JsonPropertyName("fireDate")] DateTime FireDate,
    [property: JsonPropertyName("channelId")] string? ChannelId = null,
    [property: JsonPropertyName("campaignId")] string? CampaignId = null);
