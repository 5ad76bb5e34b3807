namespace Tessary.Platform.Notifications;

/// <summary>A notification that was shown, or that opened the game.</summary>
public readonly record struct NotificationData(
    string Id, string ChannelId, string Title, string Description, string? CampaignId, NotificationSource Source, DateTime FireDate);
