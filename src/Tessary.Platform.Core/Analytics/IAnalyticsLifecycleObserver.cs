namespace Tessary.Platform.Analytics;

/// <summary>Hears from an <see cref="AnalyticsListener"/>.</summary>
interface IAnalyticsLifecycleObserver
{
    void OnStart();

    void OnPause(bool isPaused);
}
