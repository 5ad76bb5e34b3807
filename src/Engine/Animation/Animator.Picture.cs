namespace Engine;

/// <summary>The poses that a window mixes. Nothing here changes states, times or events.</summary>
partial class Animator
{
    static readonly Clip Pause = new("Rest", Seconds: 1, Loops: true, Events: []);

    /// <summary>What was on show when the last two changes came, the older first. With one alone, a quick second change would jump.</summary>
    Pose? _oldest, _older;
    float _faded = 1;
    float _frozenAt, _frozenFor;
    Clip? _shown;

    /// <summary>The seconds in which one clip melts into the next.</summary>
    public float FadeSeconds { get; set; } = 0.15f;

    /// <summary>
    /// It moves only chest, arms and head, over the animator that was added before it.
    /// Its first state has no clip and leaves the whole body to that one.
    /// </summary>
    public bool IsUpperBody { get; set; }

    bool IsAside => IsUpperBody && State == Machine.First;

    /// <summary>Holds the picture for a moment while the clip runs on: the jolt of a blow that lands.</summary>
    public void Freeze(float seconds) => (_frozenAt, _frozenFor) = (ClipTime, seconds);

    /// <summary>Appends this animator's layers, the lowest first.</summary>
    public void AddPoses(List<Pose> poses)
    {
        if (_faded < 1)
        {
            if (_oldest is { } oldest)
                poses.Add(oldest);
            if (_older is { } older)
                poses.Add(IsAside ? older with { Share = older.Share * (1 - _faded) } : older);
        }
        if (!IsAside)
            poses.Add(Present(Clip));
    }

    Pose Present(Clip clip) => new(clip.Name, _frozenFor > 0 ? _frozenAt : ClipTime, _faded, IsUpperBody);

    void FadeOver()
    {
        _oldest = _faded < 1 && !IsUpperBody && _older is { } older ? older with { Share = 1 } : null;
        _older = IsAside ? null : Present(_shown ?? Clip);
        if (_oldest is null && !IsUpperBody)
            _older = _older!.Value with { Share = 1 };
        (_faded, _frozenFor, _shown) = (0, 0, null);
    }

    void PassTimeInPicture(Clip clip)
    {
        if (_shown is not null && !ReferenceEquals(_shown, clip))
            FadeOver();   // the state was given another clip
        _shown = clip;
        _faded = FadeSeconds > 0 ? MathF.Min(_faded + (Time.Delta / FadeSeconds), 1) : 1;
        _frozenFor -= Time.Delta;
    }
}
