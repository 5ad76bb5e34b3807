/*
 * Carries the game's start and its focus changes to one observer, through a component on a
 * persistent scene object. The Slot in the game's state holds the instance, so a second
 * CreateWithObserver only logs a warning and keeps the first observer. The component follows
 * Game.FocusChanged from OnCreate to OnDestroy.
 */
namespace Tessary.Platform.Analytics;

/// <summary>Tells one observer that the game has started, and when it pauses and goes on. It outlives all scenes.</summary>
sealed class AnalyticsListener : Component
{
    IAnalyticsLifecycleObserver? _observer;

    public static AnalyticsListener? Instance => Game.Current.State<Slot>().Listener;

    public static void CreateWithObserver(IAnalyticsLifecycleObserver observer)
    {
        if (Instance is not null)
        {
            Log.Warning("An AnalyticsListener has already been created");
            return;
        }
        SceneObject home = Game.Current.Scenes.Persistent.Child(nameof(AnalyticsListener));
        Game.Current.State<Slot>().Listener = home.Add<AnalyticsListener>(listener => listener.SetObserver(observer));
    }

    public void SetObserver(IAnalyticsLifecycleObserver observer) => _observer = observer;

    protected override void OnCreate() => Game.FocusChanged += OnFocusChanged;

    protected override void OnStart() => _observer?.OnStart();

    protected override void OnDestroy() => Game.FocusChanged -= OnFocusChanged;

    /// <summary>
    /// Focus is pause turned round: hasFocus false arrives as isPaused true.
    /// </summary>
    void OnFocusChanged(bool hasFocus) => _observer?.OnPause(isPaused: !hasFocus);

    sealed class Slot
    {
        public AnalyticsListener? Listener { get; set; }
    }
}
