/*
 * Checks that the builder reports the first fault of a notification as a failed result, and that
 * it goes on changing the notification it has already handed out.
 */
using Tessary.Platform.Notifications;

namespace Tessary.Platform.Tests.Notifications;

public sealed class NotificationBuilderTests
{
    static readonly DateTime Noon = new(2030, 1, 1, 12, 0, 0);

    /// <summary>
    /// Lengths of 50 and 150 are still allowed. The order of the checks shows where two faults
    /// meet: 0 and 151 reports the long description, not the empty title, and an empty title comes
    /// before a missing trigger.
    /// </summary>
    [Theory]
    [InlineData(50, 150, true, null)]
    [InlineData(51, 0, true, "Title exceeded the maximum size of 50 characters.")]
    [InlineData(0, 151, true, "Description exceeded the maximum size of 150 characters.")]
    [InlineData(0, 0, false, "Title cannot be null or empty.")]
    [InlineData(1, 0, false, "Description cannot be null or empty.")]
    [InlineData(1, 1, false, "Cannot create notification without a trigger")]
    public void The_first_fault_is_reported(int title, int description, bool hasTrigger, string? fault)
    {
        INotificationBuilder builder = NotificationBuilder.Create(new('t', title), new('d', description));

        Result<INotification> result = (hasTrigger ? builder.WithDateTimeTrigger(Noon) : builder).Build();

        Assert.Equal((fault is null, fault), (result.IsSuccessful, result.Exception?.Message));
    }

    [Fact]
    public void A_change_reaches_the_notification_that_was_already_built()
    {
        INotificationBuilder builder = NotificationBuilder.Create("Hungry", "Feed the tiger").WithDateTimeTrigger(Noon).WithCustomChannel("pets");
        INotification? built = builder.Build().Value;
        var red = new Colour(255, 0, 0);

        // The returned builder is ignored, since each call changes the one it is called on.
        builder.WithCampaign("spring").WithAppIcon("paw", red).WithAdditionalIcon("fish");

        Assert.Same(built, builder.Build().Value);
        Assert.Equal(new Notification("Hungry", "Feed the tiger", red, "pets", Noon, "spring", "paw", "fish"), built);
    }
}
