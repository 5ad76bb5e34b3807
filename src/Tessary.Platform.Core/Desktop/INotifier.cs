namespace Tessary.Platform.Desktop;

/// <summary>Puts messages before the player, outside the game's window. Neither call waits, and neither throws.</summary>
public interface INotifier
{
    /// <summary>Ends with the name by which the message can be taken back, also by a later game; null where that can't be done.</summary>
    Task<string?> Show(string title, string text);

    /// <summary>A message that is gone already is no trouble.</summary>
    void TakeBack(string message);
}
