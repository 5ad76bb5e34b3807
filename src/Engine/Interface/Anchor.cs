namespace Engine;

/// <summary>How an element stands in the room that it is given, on both axes.</summary>
public readonly record struct Anchor(Align X, Align Y)
{
    public static Anchor TopLeft => new(Align.Start, Align.Start);
    public static Anchor Top => new(Align.Centre, Align.Start);
    public static Anchor TopRight => new(Align.End, Align.Start);
    public static Anchor Left => new(Align.Start, Align.Centre);
    public static Anchor Centre => new(Align.Centre, Align.Centre);
    public static Anchor Right => new(Align.End, Align.Centre);
    public static Anchor BottomLeft => new(Align.Start, Align.End);
    public static Anchor Bottom => new(Align.Centre, Align.End);
    public static Anchor BottomRight => new(Align.End, Align.End);
    public static Anchor Fill => new(Align.Fill, Align.Fill);
    public static Anchor AlongTop => new(Align.Fill, Align.Start);
    public static Anchor AlongMiddle => new(Align.Fill, Align.Centre);
    public static Anchor AlongBottom => new(Align.Fill, Align.End);

    /// <summary>How much of the spare room lies before something that is aligned in this way.</summary>
    internal static float Lead(Align align) => align switch { Align.Centre => 0.5f, Align.End => 1, _ => 0 };

    internal Box Fit(Box room, Vector2 wish)
    {
        var size = new Vector2(X is Align.Fill ? room.Size.X : wish.X, Y is Align.Fill ? room.Size.Y : wish.Y);
        return new(room.Corner + ((room.Size - size) * new Vector2(Lead(X), Lead(Y))), size);
    }
}
