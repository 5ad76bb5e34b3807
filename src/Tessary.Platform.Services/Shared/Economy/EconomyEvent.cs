namespace Tessary.Platform.Shared.Economy;

/// <summary>Keeps the report of a transaction from stopping the transaction.</summary>
static class EconomyEvent
{
    /// <summary>For an event that is made of data which may have changed or be incomplete. If it can't be built, that is logged.</summary>
    public static void TrySend(string name, Action send)
    {
        try
        {
            send();
        }
        catch (Exception error)
        {
            Log.Warning($"The event {name} could not be built: {error.Message}", error);
        }
    }
}
