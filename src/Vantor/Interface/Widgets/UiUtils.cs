namespace Vantor.Interface.Widgets;

/// <summary>Waits for the player to go on. The key that ends one of them does nothing else.</summary>
public static class UiUtils
{
    /// <summary>Waits for a press anywhere, which no control hears of. Cancelling ends the wait without an error.</summary>
    public static async Task WaitForPressAsync(CancellationToken token)
    {
        try
        {
            await Game.Current.Pointer.NextPress(token);
        }
        catch (OperationCanceledException)
        {
            // Callers race this against a motion and go on either way.
        }
    }

    /// <summary>Waits for any key or mouse button. Those that are held now must all come up first.</summary>
    public static Task WaitForInput(CancellationToken token) => Game.Current.Keyboard.NextInput(token);
}
