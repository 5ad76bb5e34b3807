namespace Tessary.Platform.Notifications;

/// <summary>Puts a notification together, and checks that it can be shown.</summary>
public interface INotificationBuilder
{
    INotificationBuilder WithDateTimeTrigger(DateTime dateTime);
    INotificationBuilder WithCustomChannel(string channelId);
    INotificationBuilder WithCampaign(string campaignId);
    INotificationBuilder WithAppIcon(string iconId, Colour color = default);
    INotificationBuilder WithAdditionalIcon(string iconId);

    /// <summary>Gives the same notification every time, not a copy: what is changed later changes it too.</summary>
    Result<INotification> Build();
}
