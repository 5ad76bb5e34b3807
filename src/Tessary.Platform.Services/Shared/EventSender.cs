using System.Runtime.CompilerServices;
using Google.Protobuf;
using Tessary.Platform.Analytics;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Shared;

/// <summary>Hands a service's events to analytics on the main thread. It never throws: no report may stop what it reports.</summary>
/// <param name="analytics">Without it the events go nowhere.</param>
sealed class EventSender(IAnalytics? analytics, IPlatformThreading threading)
{
    /// <summary>Logs what a report throws, such as one that is made of data which has changed meanwhile. That event is lost.</summary>
    public static void Try(string moment, Action report)
    {
        try
        {
            report();
        }
        catch (Exception error)
        {
            Log.Warning($"The analytics event for {moment} could not be sent.", error);
        }
    }

    /// <summary>Builds the message at once, on the calling thread. That fails for a null text.</summary>
    public void Send(Func<IMessage> build, [CallerMemberName] string moment = "") => Try(moment, () =>
    {
        IMessage message = build();
        OnMainThread(() => analytics?.SendEvent(message));
    });

    public void Send(string eventId, IReadOnlyDictionary<string, string?>? parameters = null) =>
        OnMainThread(() => analytics?.SendEvent(eventId, parameters));

    void OnMainThread(Action send) => threading.Dispatch(send, new DispatchOptions(ThreadType.Main)).Drop();
}
