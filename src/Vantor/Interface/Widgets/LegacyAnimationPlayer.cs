namespace Vantor.Interface.Widgets;

/// <summary>Plays one motion when it starts, in real time, however that motion is timed itself.</summary>
public sealed class LegacyAnimationPlayer : Component
{
    public MotionPlayer? Animation { get; set; }
    public string Clip { get; set; } = "";
    public float Seconds { get; set; }

    protected override void OnStart()
    {
        if (Animation is not { } player)
            Log.Error("LegacyAnimationPlayer: Legacy Animation not assigned.");
        else
            Run(token => Object.Animate(new(Seconds, Ease.Linear, Unscaled: true), progress => player.Pose(Clip, progress), token));
    }
}
