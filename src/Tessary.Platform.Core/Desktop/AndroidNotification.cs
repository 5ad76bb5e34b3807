namespace Tessary.Platform.Desktop;

/// <summary>A notification in the form that the system's layer takes. A desktop shows only its title and its text.</summary>
public sealed record AndroidNotification(string Title, string Text, DateTime FireTime)
{
    public string? SmallIcon { get; init; }
    public string? LargeIcon { get; init; }
    public int Number { get; init; }
    public bool ShouldAutoCancel { get; init; }
    public Colour Color { get; init; }

    /// <summary>Any text; it comes back with the notification.</summary>
    public string? IntentData { get; init; }
}
