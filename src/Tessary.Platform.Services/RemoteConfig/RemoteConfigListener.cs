/*
 * Relays the start and the pauses of a component on the persistent scene to one observer, which
 * CreateWithObserver sets while adding that component.
 */
using KVR;

namespace Tessary.Platform.RemoteConfig;

/// <summary>Tells the one remote configuration of a game of its start and its pauses.</summary>
sealed class RemoteConfigListener : ApplicationListener
{
    IAppObserver _observer = null!;   // from CreateWithObserver

    static RemoteConfigListener? Instance => Game.Current.World.Find<RemoteConfigListener>();

    public static void CreateWithObserver(IAppObserver observer)
    {
        // A second call keeps the first observer.
        if (Instance != null)
            Log.Warning("A RemoteConfig Listener has already been created");
        else
            Game.Current.Scenes.Persistent.Child(nameof(RemoteConfigListener)).Add<RemoteConfigListener>(it => it._observer = observer);
    }

    /// <summary>
    /// Without a listener this does nothing, and the observer isn't kept for a later one.
    /// </summary>
    public static void SetObserver(IAppObserver observer) => Instance?._observer = observer;

    public static void Remove() => Instance?.Object.DestroyNow();

    protected override void OnStart() => _observer.OnStart();

    protected override void OnApplicationPause(bool isPaused) => _observer.OnPause(isPaused);
}
