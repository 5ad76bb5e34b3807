namespace Engine;

/// <summary>
/// Holds the named motions of an object and plays one at a time. A motion is a function that poses the object for a value from 0 to 1.
/// <code>player.Add("Open", 0.4f, t => lid.LocalPosition = new(0, t, 0));</code>
/// </summary>
public sealed class MotionPlayer : Component
{
    readonly Dictionary<string, Track> _tracks = [];
    Track? _current;

    /// <summary>The name of the motion that starts whenever the object appears.</summary>
    public string? WhenShown { get; set; }

    /// <summary>1 is as made, 0 holds the pose, less runs backwards. It can be changed in mid-motion.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Where the last pose lay in its motion, from 0 to 1.</summary>
    public float Progress { get; private set; }

    public bool IsPlaying => _current is not null;

    public void Add(string name, Motion motion, Action<float> pose) => _tracks.Add(name, new(motion, pose));

    /// <summary>Takes the first pose now, which is the motion's last if the speed is negative, and plays on from there.</summary>
    public void Play(string name, float speed = 1)
    {
        _current = Named(name);
        Speed = speed;
        Show(_current, speed >= 0 ? 0 : 1);
    }

    /// <summary>Leaves the object as it is.</summary>
    public void Stop() => _current = null;

    /// <summary>Shows one moment of a motion without playing it.</summary>
    public void Pose(string name, float progress) => Show(Named(name), progress);

    protected override void OnEnable()
    {
        if (WhenShown is { } name)
            Play(name);
    }

    protected override void OnLateUpdate()
    {
        if (_current is not { Motion: var motion } track)
            return;
        float step = Speed * (motion.Unscaled ? Time.UnscaledDelta : Time.Delta);
        if (step == 0 && (motion.End > 0 || Speed == 0))
            return;
        float progress = Progress + (motion.End > 0 ? step / motion.End : MathF.Sign(Speed));
        if (Speed > 0 ? progress >= 1 : progress <= 0)
            Stop();   // before the pose, which may start the next motion
        Show(track, progress);
    }

    Track Named(string name) => _tracks.GetValueOrDefault(name) ?? throw new KeyNotFoundException($"{this} has no motion '{name}'.");

    void Show(Track track, float progress)
    {
        Progress = Math.Clamp(progress, 0, 1);
        track.Pose(track.Motion.At(track.Motion.End * Progress));
    }

    sealed record Track(Motion Motion, Action<float> Pose);
}
