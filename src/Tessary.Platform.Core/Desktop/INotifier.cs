namespace Tessary.Platform.Desktop;

/// <summary>Puts messages before the player, outside the game's window. Neither call waits, and neither throws.</summary>
public interface INotifier
{
    void Show(string title, string text);

    /// <summary>Takes back all that this notifier has shown, where that can be done.</summary>
    void TakeBackAll();
}
