/*
 * Merges two sources into one object: a GameObserver on a persistent scene object for the frames,
 * and an ApplicationEventsAndroidBinding for foreground and background. The constructor's lambdas
 * look up this object's events only when a source fires, so handlers added later are heard too.
 */
namespace Tessary.Platform.ApplicationEvents;

/// <summary>Joins the frames of the game and the comings and goings of the player.</summary>
public sealed class PlatformApplicationEvents : IPlatformApplicationEvents
{
    public PlatformApplicationEvents()
    {
        SceneObject holder = Game.Current.Scenes.Persistent.Child(typeof(PlatformApplicationEvents).FullName!);
        holder.Add<GameObserver>().OnApplicationUpdate += () => OnApplicationUpdate?.Invoke();

        var binding = new ApplicationEventsAndroidBinding();
        binding.ApplicationEnteredForeground += () => ApplicationEnteredForeground?.Invoke();
        binding.ApplicationEnteredBackground += () => ApplicationEnteredBackground?.Invoke();
    }

    public event Action? ApplicationEnteredForeground;
    public event Action? ApplicationEnteredBackground;
    public event Action? OnApplicationUpdate;

    /// <summary>
    /// An event without handlers is null, so its count prints as nothing, not as 0.
    /// </summary>
    public override string ToString() =>
        $"ApplicationEvents: ApplicationEnteredForeground.invocationListCount={ApplicationEnteredForeground?.GetInvocationList().Length}, "
        + $"ApplicationEnteredBackground.invocationListCount={ApplicationEnteredBackground?.GetInvocationList().Length}";
}
