namespace Tessary.Platform.Desktop;

/// <summary>A game without a window has no player to tell, and only notes what it would have shown.</summary>
sealed class LoggingNotifier(LocalLog log) : INotifier
{
    public Task<string?> Show(string title, string text)
    {
        log.Write("notifications", "show", [new("title", title), new("text", text)]);
        return Task.FromResult<string?>(title);
    }

    public void TakeBack(string message) => log.Write("notifications", "take back", [new("title", message)]);
}
