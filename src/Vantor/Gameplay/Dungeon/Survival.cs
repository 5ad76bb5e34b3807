namespace Vantor.Gameplay.Dungeon;

/// <summary>A run goes on after a failure, so that the player keeps his loot and finds home.</summary>
static class Survival
{
    /// <summary>Logs a failure in place of passing it on, and returns whether there was none.</summary>
    public static async Task<bool> SurviveAsync(this Task work, Component run)
    {
        try
        {
            await work;
            return true;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error(error, run);
            return false;
        }
    }
}
