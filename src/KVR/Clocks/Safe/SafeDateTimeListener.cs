/*
 * Create, called while SafeDateTime builds its state, puts one listener on a persistent object;
 * its callbacks then drive the TrustedTime, whose queries start in OnStart and whose answers are
 * picked up in OnUpdate.
 */
using KVR;

namespace Tessary.Services.DateTime;

/// <summary>Gives <see cref="SafeDateTime"/> its start, its frames and its pauses.</summary>
sealed class SafeDateTimeListener : ApplicationListener
{
    public static void Create()
    {
        if (Game.Current.World.Find<SafeDateTimeListener>() != null)
            Log.Warning("A SafeDateTime Listener has already been created");
        else
            Game.Current.Scenes.Persistent.Child(nameof(SafeDateTimeListener)).Add<SafeDateTimeListener>();
    }

    protected override void OnStart() => SafeDateTime.Time.OnStart();

    protected override void OnUpdate() => SafeDateTime.Time.OnUpdate();

    protected override void OnApplicationPause(bool isPaused) => SafeDateTime.Time.OnPause(isPaused);
}
