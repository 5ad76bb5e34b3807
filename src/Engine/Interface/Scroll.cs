namespace Engine;

/// <summary>A window on content that is higher than itself, moved by dragging and by the wheel.</summary>
public sealed class Scroll : Element
{
    const float Notch = 120;

    public Scroll()
    {
        Clips = true;
        Wheeled = wheel => Offset -= Notch * wheel.Notches;
        Dragged = drag => Offset -= drag.Way.Y;
    }

    /// <summary>How much of the content lies above the upper edge. The next layout keeps it within <see cref="Range"/>.</summary>
    public float Offset { get; set => Change(ref field, MathF.Max(0, value)); }

    /// <summary>The greatest offset; 0 when all of the content is in sight.</summary>
    public float Range { get; private set; }

    /// <summary>Scrolls just far enough to bring one of its elements into sight.</summary>
    public void Reveal(Element element)
    {
        LayOutNow();
        float top = 0;
        for (Element? part = element; part is not null && part != this; part = part.Holder)
            top += part.Place.Corner.Y;
        Offset += MathF.Min(top - Padding.Top, MathF.Max(0, top + element.Size.Y + Padding.Bottom - Size.Y));
    }

    private protected override Vector2 MeasureContent(Vector2 room) => Vector2.Min(ContentSize(room.X), room);

    private protected override void ArrangeContent(Box room)
    {
        Range = MathF.Max(0, ContentSize(room.Size.X).Y - room.Size.Y);
        Offset = MathF.Min(Offset, Range);
        base.ArrangeContent(room.Inside(new(0, -Offset, 0, Offset - Range)));
    }

    Vector2 ContentSize(float width) => base.MeasureContent(new(width, float.PositiveInfinity));
}
