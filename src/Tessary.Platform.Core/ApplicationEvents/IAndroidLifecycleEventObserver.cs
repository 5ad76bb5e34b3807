namespace Tessary.Platform.ApplicationEvents;

/// <summary>The four moments of which a phone tells.</summary>
public interface IAndroidLifecycleEventObserver
{
    void OnActivityCreated();

    void OnActivityResumed();

    void OnActivityStopped();

    void OnActivityDestroyed();
}
