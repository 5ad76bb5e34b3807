namespace Tessary.Platform.Notifications;

/// <summary>A notification for games that have no type of their own for it.</summary>
public record struct Notification(
    string Title, string Description, Colour Color = default, string? ChannelId = null, DateTime FireTime = default,
    string? CampaignId = null, string? AppIconId = null, string? AdditionalIconId = null) : INotification;
