using System.Globalization;
using Tessary.Platform.Analytics;
using Tessary.Platform.Shared;

namespace Tessary.Platform.Purchases.Client.Internal;

/// <summary>Reports how the billing platform's start went, and how long it took.</summary>
sealed class PurchasesAnalyticsHelper(IAnalytics analytics)
{
    const string EventPrefix = "purchases:", StartPrefix = "FlowStart_", EndPrefix = "FlowEnd_";

    readonly TimeProvider _clock = Game.Current.Clock;
    string? _flowId;
    long _initStartTime;

    long Now => _clock.GetUtcNow().ToUnixTimeMilliseconds();

    public void InitializationStarted()
    {
        (_flowId, _initStartTime) = (Guid.NewGuid().ToString(), Now);
        Send(StartPrefix, "InitializationStarted", new() { ["purchasesFlowId"] = _flowId });
    }

    public void NotInitialized(string method) =>
        Send(StartPrefix, "NotInitialized", new() { ["initStartTime"] = Text(_initStartTime), ["method"] = method });

    public void InitializationSucceeded() => SendEnd("InitializationSucceeded");

    public void InitializationFailed() => SendEnd("InitializationFailed");

    void SendEnd(string name)
    {
        long initFinishTime = Now;
        Send(EndPrefix, name, new()
        {
            ["purchasesFlowId"] = _flowId,
            ["initStartTime"] = Text(_initStartTime),
            ["initFinishTime"] = Text(initFinishTime),
            ["totalElapsedTime"] = Text(initFinishTime - _initStartTime),
        });
    }

    void Send(string prefix, string name, OrderedDictionary<string, string?> parameters) =>
        EventSender.Try(name, () => analytics.SendEvent(EventPrefix + prefix + name, parameters));

    static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
