using Tessary.Platform.Utilities;

namespace Tessary.Platform.ApplicationEvents;

/// <summary>On a desktop the window's focus stands for the activity's life, so both events come on the main thread.</summary>
public sealed class ApplicationEventsAndroidBinding : IPlatformApplicationEventsBinding, IAndroidLifecycleEventObserver
{
    public ApplicationEventsAndroidBinding() => AndroidCurrentActivity.Instance.Context.FocusChanged += hasFocus =>
    {
        if (hasFocus)
            OnActivityResumed();
        else
            OnActivityStopped();
    };

    public event Action? ApplicationEnteredForeground;
    public event Action? ApplicationEnteredBackground;

    public void OnActivityCreated() { }

    public void OnActivityResumed() => ApplicationEnteredForeground?.Invoke();

    public void OnActivityStopped() => ApplicationEnteredBackground?.Invoke();

    public void OnActivityDestroyed() { }
}
