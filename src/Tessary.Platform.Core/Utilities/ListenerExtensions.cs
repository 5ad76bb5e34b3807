namespace Tessary.Platform.Utilities;

/// <summary>For events on which services wait.</summary>
static class ListenerExtensions
{
    /// <summary>Tells each of them, also after one that throws. Its error is logged.</summary>
    public static void TellAll<T>(this T? listeners, Action<T> tell) where T : Delegate
    {
        foreach (T listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                tell(listener);
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
    }
}
