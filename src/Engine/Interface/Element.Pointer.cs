namespace Engine;

// An event goes to the frontmost element under the pointer and from there outwards, to the first that listens for its kind.
// Listeners are plain delegates, so `=` replaces them and `+=` adds one.
public partial class Element
{
    double _inViewSince;

    /// <summary>Makes it cover what lies behind it. An element with a listener always does.</summary>
    public bool TakesPointer { get; set; }

    /// <summary>Lets the pointer pass through this element and all in it, without changing their looks.</summary>
    public bool IgnoresPointer
    {
        get;
        set
        {
            if (field && !value)
                ComeIntoView();
            field = value;
        }
    }

    /// <summary>Switched off, this element and all in it hear nothing, but still cover what lies behind.</summary>
    public bool IsInteractable { get; set; } = true;

    public Repeats Repeats { get; set; }

    /// <summary>For an element that covers the world: what lies behind it there, so that clicks on one thing don't count for another.</summary>
    public Func<Vector2, object?>? FindBehind { get; set; }

    /// <summary>Each of them presses and clicks this element, if the pointer could.</summary>
    public IReadOnlyList<Key> Keys { get; set; } = [];

    /// <summary>The first of <see cref="Keys"/>; setting it leaves no other.</summary>
    public Key? Key
    {
        get => Keys.Count > 0 ? Keys[0] : null;
        set => Keys = value is { } key ? [key] : [];
    }

    /// <summary>Where its keys press it, in shares of its size. Move it where the middle is always covered.</summary>
    public Vector2 KeySpot { get; set; } = new(0.5f);

    public Action<PointerEvent>? Pressed { get; set; }

    /// <summary>Follows every press, wherever that ends, and also when the window loses the focus.</summary>
    public Action<PointerEvent>? Released { get; set; }

    /// <summary>Follows a release on the element that was pressed.</summary>
    public Action<PointerEvent>? Clicked { get; set; }

    public Action<PointerEvent>? Dragged { get; set; }
    public Action<PointerEvent>? Wheeled { get; set; }

    public bool CanInteract => IsActiveInWorld && IsInteractable && Holder?.CanInteract != false;

    public bool IsHovered => CanInteract && Game.Pointer.Over == this;

    /// <summary>Whether the mouse button or the key that pressed it is still down.</summary>
    public bool IsHeld => CanInteract && (Game.Pointer.Held == this || Game.Keyboard.Held == this);

    internal virtual bool HearsPresses => Pressed != null || Released != null || Clicked != null;

    public Task<PointerEvent> NextPress(CancellationToken token) => Next(ear => Pressed += ear, ear => Pressed -= ear, token);

    public Task<PointerEvent> NextClick(CancellationToken token) => Next(ear => Clicked += ear, ear => Clicked -= ear, token);

    public Task<PointerEvent> NextDrag(CancellationToken token) => Next(ear => Dragged += ear, ear => Dragged -= ear, token);

    /// <summary>By the clock of <see cref="Intent"/>: since when it, and all that holds it, could be pressed.</summary>
    internal double InViewSince => Math.Max(_inViewSince, Holder?.InViewSince ?? 0);

    /// <summary>Comes before <see cref="Pressed"/>, for what a kind of element does whoever listens.</summary>
    protected internal virtual void OnPressed() { }

    /// <summary>The frontmost element, this or one in it, that covers a point of the canvas.</summary>
    internal Element? Hit(Vector2 point)
    {
        if (IgnoresPointer || (Clips && !Covers(point)))
            return null;
        for (int i = Children.Count - 1; i >= 0; i--)
        {
            if (Children[i] is Element { IsHeldByParent: true } child && child.Hit(point) is { } found)
                return found;
        }
        return (TakesPointer || HearsPresses || Dragged != null || Wheeled != null) && Covers(point) ? this : null;
    }

    internal void ComeIntoView() => _inViewSince = IsInWorld ? Game.Intent.Now : 0;

    private protected override void OnShown() => ComeIntoView();

    static Task<PointerEvent> Next(Action<Action<PointerEvent>> join, Action<Action<PointerEvent>> leave, CancellationToken token) =>
        Frame.Event(join, leave, token);

    bool Covers(Vector2 point) =>
        Matrix4x4.Invert(WorldMatrix, out Matrix4x4 toLocal) && new Box(Vector2.Zero, Size).Contains(Vector2.Transform(point, toLocal));
}
