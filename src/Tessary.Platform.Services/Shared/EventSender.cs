using System.Runtime.CompilerServices;
using Google.Protobuf;
using Tessary.Platform.Analytics;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Shared;

/// <summary>Hands a service's events to analytics on the main thread. It never throws: no report may stop what it reports.</summary>
/// <param name="analytics">Without it the events go nowhere.</param>
sealed class EventSender(IAnalytics? analytics, IPlatformThreading threading)
{
    /// <summary>Builds the message at once, on the calling thread. If that fails, as it does for a null text, the event is lost.</summary>
    public void Send(Func<IMessage> build, [CallerMemberName] string moment = "")
    {
        IMessage message;
        try
        {
            message = build();
        }
        catch (Exception error)
        {
            Log.Warning($"The analytics event for {moment} could not be built.", error);
            return;
        }
        OnMainThread(() => analytics?.SendEvent(message));
    }

    public void Send(string eventId, IReadOnlyDictionary<string, string?>? parameters = null) =>
        OnMainThread(() => analytics?.SendEvent(eventId, parameters));

    void OnMainThread(Action send) => threading.Dispatch(send, new DispatchOptions(ThreadType.Main)).Drop();
}
