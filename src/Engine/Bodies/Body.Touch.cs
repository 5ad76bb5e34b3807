namespace Engine;

/// <summary>Bodies that meet. Only those that walk about look for others, and they count as round.</summary>
partial class Body
{
    List<Body>? _contacts;

    /// <summary>This is one of the few bodies that look for others, like the hero's.</summary>
    public bool Touches { get; set; }

    /// <summary>Hears which body with <see cref="Touches"/> has reached this one.</summary>
    public Action<Body>? Touched { get; set; }

    /// <summary>Hears which body has moved away, been hidden or been destroyed after touching this one.</summary>
    public Action<Body>? Left { get; set; }

    /// <summary>On a body with <see cref="Touches"/>: hears which body it has reached. Solid ones count only if they listen themselves.</summary>
    public Action<Body>? Met { get; set; }

    protected override void OnLateUpdate()
    {
        if (!Touches)
            return;
        _contacts ??= [];
        Footprint own = Footprint;
        for (int i = _contacts.Count - 1; i >= 0 && IsActive; i--)
        {
            if (!Reaches(_contacts[i], own))
                EndTouch(i);
        }
        foreach (Body other in Game.World.FindAll<Body>())
        {
            bool matters = other.Touched is not null || other.Left is not null || (Met is not null && !other.IsSolid);
            if (matters && IsActive && other != this && Reaches(other, own) && !_contacts.Contains(other))
            {
                _contacts.Add(other);
                other.Touched?.Invoke(this);
                Met?.Invoke(other);
            }
        }
    }

    bool Reaches(Body other, Footprint own) =>
        other.IsActive && new Silhouette(other.Footprint).DistanceTo(own.Centre) <= own.Size.X / 2 && other.Top >= Bottom && other.Bottom <= Top;

    void EndAllTouches()
    {
        while (_contacts is { Count: > 0 })
            EndTouch(0);
    }

    void EndTouch(int index)
    {
        Body other = _contacts![index];
        _contacts.RemoveAt(index);
        other.OrNull?.Left?.Invoke(this);
    }
}
