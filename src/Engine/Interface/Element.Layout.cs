namespace Engine;

// Layout has two passes: each element tells how large it wants to be, then its holder gives it a place. Both skip what hasn't changed.
// Unless it is a row, a column or a grid, an element puts all children into the same room, each by its anchor.
public partial class Element
{
    (Vector2 Room, Vector2 Wish)? _measured;
    bool _isArranged;

    /// <summary>Null is as wide as the content.</summary>
    public float? Width { get; set => Change(ref field, value); }

    /// <summary>Null is as high as the content.</summary>
    public float? Height { get; set => Change(ref field, value); }

    /// <summary>The least that an element without a <see cref="Width"/> asks for.</summary>
    public float MinWidth { get; set => Change(ref field, value); }

    /// <summary>The most that an element without a <see cref="Width"/> offers its content, and so where text breaks.</summary>
    public float MaxWidth { get; set => Change(ref field, value); } = float.PositiveInfinity;

    public Anchor Anchor { get; set => Change(ref field, value); }

    /// <summary>Free room outside its edges; a negative one lets it stand out of its holder.</summary>
    public Edges Margin { get; set => Change(ref field, value); }

    /// <summary>Free room inside its edges.</summary>
    public Edges Padding { get; set => Change(ref field, value); }

    /// <summary>Its share of what the other children of a row or column leave.</summary>
    public float Grow { get; set => Change(ref field, value); }

    /// <summary>Within its holder, as of the last layout.</summary>
    public Box Place { get; private set; }

    public Vector2 Size => Place.Size;

    /// <summary>Lays out its canvas now, for code that needs places before the frame ends.</summary>
    public void LayOutNow() => Canvas?.LayOut();

    internal override void OnChildrenChanged() => ForgetLayout();

    /// <summary>What it asks for, with its margin, when there is this much room.</summary>
    internal Vector2 Measure(Vector2 room)
    {
        // A wish that was made in more room holds for as long as it fits.
        if (_measured is var (known, wish) && (room == known || (Vector2.LessThanOrEqualAll(room, known) && Vector2.LessThanOrEqualAll(wish, room))))
            return wish;

        Vector2 offered = room - Margin.Sum;
        offered = new(Width ?? MathF.Min(offered.X, MaxWidth), Height ?? offered.Y);
        Vector2 needed = Width is null || Height is null ? MeasureContent(offered - Padding.Sum) + Padding.Sum : offered;
        _measured = (room, new Vector2(Width ?? MathF.Max(needed.X, MinWidth), Height ?? needed.Y) + Margin.Sum);
        return _measured.Value.Wish;
    }

    internal void Arrange(Box room, Anchor anchor)
    {
        Box former = Place;
        Place = anchor.Fit(room, Measure(room.Size)).Inside(Margin);
        if (Place != former)
            MarkMoved();
        if (_isArranged && Size == former.Size)
            return;
        _isArranged = true;
        ArrangeContent(new Box(Vector2.Zero, Size).Inside(Padding));
    }

    private protected virtual Vector2 MeasureContent(Vector2 room)
    {
        Vector2 largest = Vector2.Zero;
        foreach (Element child in Shown)
            largest = Vector2.Max(largest, child.Measure(room));
        return largest;
    }

    private protected virtual void ArrangeContent(Box room)
    {
        foreach (Element child in Shown)
            child.Arrange(room, child.Anchor);
    }

    /// <summary>Sets something that layout depends on.</summary>
    private protected void Change<T>(ref T held, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(held, value))
        {
            held = value;
            ForgetLayout();
        }
    }

    void ForgetLayout()
    {
        (_measured, _isArranged) = (null, false);
        Holder?.ForgetLayout();
    }
}
