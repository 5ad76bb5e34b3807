namespace Engine;

/// <summary>
/// Runs a character through its <see cref="StateMachine"/> and tells of the events that its clips pass, with a window or without.
/// It works in the late update: a trigger or number that is set during a frame counts in that frame.
/// </summary>
public sealed partial class Animator : Component
{
    readonly Dictionary<string, float> _numbers = [];
    readonly List<string> _triggers = [];
    StateMachine.State? _state;
    Gait? _gait;

    public StateMachine Machine { get; set; } = null!;

    public IReadOnlyDictionary<string, Clip> Clips { get; set; } = null!;

    /// <summary>A state plays the clip of its own name, unless this names another: <c>ClipOf["Attack"] = "AttackStaff"</c>.</summary>
    public Dictionary<string, string> ClipOf { get; } = [];

    /// <summary>Multiplies the speed of all clips.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>Hears the name of every event that a clip passes.</summary>
    public Action<string>? Passed { get; set; }

    /// <summary>Hears the name of a state that ends, while it is still the <see cref="State"/>.</summary>
    public Action<string>? Left { get; set; }

    /// <summary>Hears the name of a state that has begun, or begun again.</summary>
    public Action<string>? Entered { get; set; }

    public string State => Current.Name;

    public Clip Clip => IsAside ? Pause : Named(_gait?.Clip ?? ClipOf.GetValueOrDefault(State) ?? Current.Gaits.FirstOrDefault().Clip ?? State);

    /// <summary>Seconds into the clip.</summary>
    public float ClipTime { get; private set; }

    /// <summary>From 0 at the clip's start to 1 at its end.</summary>
    public float Progress => ClipTime / Clip.Seconds;

    /// <summary>Never true for a clip that loops.</summary>
    public bool IsAtEnd => Clip is { Loops: false } clip && ClipTime >= clip.Seconds;

    StateMachine.State Current => _state ??= Machine[Machine.First];

    /// <summary>A trigger stays set until a change of state uses it up, or until it is withdrawn.</summary>
    public void Trigger(string name)
    {
        if (!IsTriggered(name))
            _triggers.Add(name);
    }

    public bool IsTriggered(string name) => _triggers.Contains(name);

    public void Withdraw(string trigger) => _triggers.Remove(trigger);

    public void Set(string name, float value) => _numbers[name] = value;

    public void Set(string name, bool value) => Set(name, value ? 1f : 0f);

    /// <summary>0 until it is set.</summary>
    public float Number(string name) => _numbers.GetValueOrDefault(name);

    public bool Is(string name) => Number(name) != 0;

    protected override void OnLateUpdate()
    {
        if (FindChange() is { } change)
            Make(change);
        float seconds = Time.Delta * Pace * ChooseGait();
        Clip clip = Clip;
        PassTimeInPicture(clip);
        if (seconds > 0)
            Play(clip, seconds);
    }

    Clip Named(string name) => Clips.GetValueOrDefault(name) ?? throw new KeyNotFoundException($"{this} has no clip '{name}'.");

    StateMachine.Change? FindChange()
    {
        foreach (StateMachine.Change change in Current.Changes)
        {
            bool waits = (change.Trigger is { } trigger && !IsTriggered(trigger)) || (change.WaitsForEnd && !IsAtEnd);
            if (!waits && change.Condition?.Invoke(this) != false)
                return change;
        }
        return null;
    }

    void Make(StateMachine.Change change)
    {
        if (change.Trigger is { } trigger)
            Withdraw(trigger);
        try
        {
            Left?.Invoke(State);
        }
        finally
        {
            // Also after a listener's error, or the character would be stuck.
            FadeOver();
            (_state, _gait, ClipTime) = (change.To, null, 0);
        }
        Entered?.Invoke(State);
    }

    /// <summary>Returns how much faster than made the gait must play. A new gait goes on with the same foot.</summary>
    float ChooseGait()
    {
        if (Current.Gaits.Length == 0)
            return 1;
        float speed = MathF.Abs(Number("Speed"));
        Gait gait = Current.GaitAt(speed, Clip.Name);
        if (_gait is { } before && before != gait)
        {
            FadeOver();
            ClipTime = Progress * Named(gait.Clip).Seconds;
        }
        _gait = gait;
        return gait.Speed > 0 ? Math.Clamp(speed / gait.Speed, 0.5f, 2) : 1;
    }

    void Play(Clip clip, float seconds)
    {
        if (!clip.Loops && ClipTime >= clip.Seconds)
            return;
        float start = clip.Loops ? ClipTime % clip.Seconds : ClipTime, end = start + seconds;
        int laps = clip.Loops ? (int)(end / clip.Seconds) : 0;
        ClipTime = MathF.Min(end - (laps * clip.Seconds), clip.Seconds);
        for (int lap = 0; lap <= laps; lap++)
        {
            bool reachesEnd = lap < laps || (!clip.Loops && ClipTime == clip.Seconds);
            for (int i = 0; i < clip.Events.Count; i++)
            {
                (float time, string name) = clip.Events[i];
                if ((lap > 0 || time >= start) && (reachesEnd || time < ClipTime))
                    Passed?.Invoke(name);
            }
        }
    }
}
