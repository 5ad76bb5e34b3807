namespace Tessary.Platform.Notifications;

/// <summary>A message to the player, and when it is to be shown.</summary>
public interface INotification
{
    string Title { get; set; }
    string Description { get; set; }
    Colour Color { get; set; }

    /// <summary>Without one, the center's first channel.</summary>
    string? ChannelId { get; set; }

    DateTime FireTime { get; set; }
    string? CampaignId { get; set; }
    string? AppIconId { get; set; }
    string? AdditionalIconId { get; set; }
}
