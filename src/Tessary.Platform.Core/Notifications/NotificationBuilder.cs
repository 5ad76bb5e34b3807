/*
 * Collects the parts of a notification through chained calls and checks them only in Build, which
 * gives either the notification or the first rule that it breaks. All calls work on one object,
 * and a fire time must be set before Build succeeds.
 */
using System.Data;

namespace Tessary.Platform.Notifications;

/// <inheritdoc cref="INotificationBuilder"/>
public sealed class NotificationBuilder(string? title, string? description) : INotificationBuilder
{
    public const int MaxTitleSize = 50;
    public const int MaxDescriptionSize = 150;

    /// <summary>
    /// Held as the interface, so the struct is boxed once and the setters change that one box.
    /// Build hands out the same box, so later calls on the builder also change a notification
    /// already built.
    /// </summary>
    readonly INotification _notification = new Notification(title ?? "", description ?? "", AppIconId: "");
    bool _triggerSet;

    public static INotificationBuilder Create(string? title, string? description) => new NotificationBuilder(title, description);

    public INotificationBuilder WithDateTimeTrigger(DateTime dateTime)
    {
        (_notification.FireTime, _triggerSet) = (dateTime, true);
        return this;
    }

    public INotificationBuilder WithCustomChannel(string channelId)
    {
        _notification.ChannelId = channelId;
        return this;
    }

    public INotificationBuilder WithCampaign(string campaignId)
    {
        _notification.CampaignId = campaignId;
        return this;
    }

    public INotificationBuilder WithAppIcon(string iconId, Colour color = default)
    {
        (_notification.AppIconId, _notification.Color) = (iconId, color);
        return this;
    }

    public INotificationBuilder WithAdditionalIcon(string iconId)
    {
        _notification.AdditionalIconId = iconId;
        return this;
    }

    /// <summary>
    /// The arms are tried from the top, so only the first fault is reported: a title of 51
    /// characters without a trigger fails for its length. Exactly 50 passes, and so does a title of
    /// blanks.
    /// </summary>
    public Result<INotification> Build() => _notification switch
    {
        { Title.Length: > MaxTitleSize } => TooLong(nameof(INotification.Title), MaxTitleSize),
        { Description.Length: > MaxDescriptionSize } => TooLong(nameof(INotification.Description), MaxDescriptionSize),
        { Title: null or "" } => Empty(nameof(INotification.Title)),
        { Description: null or "" } => Empty(nameof(INotification.Description)),
        _ when !_triggerSet => new(new InvalidOperationException("Cannot create notification without a trigger")),
        _ => new(_notification),
    };

    static Result<INotification> TooLong(string text, int most) =>
        new(new ConstraintException($"{text} exceeded the maximum size of {most} characters."));

    static Result<INotification> Empty(string text) => new(new ConstraintException($"{text} cannot be null or empty."));
}
