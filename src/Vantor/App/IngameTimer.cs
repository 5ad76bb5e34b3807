namespace Vantor.App;

/// <summary>Reports the real length of every frame that the player is there for, in all scenes.</summary>
public sealed class IngameTimer : Component
{
    const float LongestFrame = 5;

    Action<float> _increment = null!;

    public static void Init(Action<float> incrementAction) =>
        Game.Current.Scenes.Persistent.Child("Timekeeping").Add<IngameTimer>(timer => timer._increment = incrementAction);

    protected override void OnUpdate()
    {
        if (Game.HasFocus)
            _increment(Math.Clamp(Time.UnscaledDelta, 0, LongestFrame));
    }
}
