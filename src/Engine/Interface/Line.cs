namespace Engine;

/// <summary>Puts its children one after the other, along one axis.</summary>
public abstract class Line : Element
{
    readonly int _along, _across;

    private protected Line(int axis) => (_along, _across) = (axis, 1 - axis);

    public float Spacing { get; set => Change(ref field, value); }

    /// <summary>Where the children stand together when they don't need the whole length.</summary>
    public Align Gather { get; set => Change(ref field, value); }

    /// <summary>A child fills its slot along the line; across, its own anchor counts.</summary>
    private protected abstract Anchor AnchorOf(Element child);

    private protected override Vector2 MeasureContent(Vector2 room)
    {
        float unit = GrowthUnit(room), gap = 0;
        Vector2 total = Vector2.Zero;
        foreach (Element child in Shown)
        {
            Vector2 slot = SlotOf(child, room, unit);
            total[_along] += gap + slot[_along];
            total[_across] = MathF.Max(total[_across], slot[_across]);
            gap = Spacing;
        }
        return total;
    }

    private protected override void ArrangeContent(Box room)
    {
        float unit = GrowthUnit(room.Size);
        Vector2 corner = room.Corner;
        corner[_along] += (room.Size - MeasureContent(room.Size))[_along] * Anchor.Lead(Gather);
        foreach (Element child in Shown)
        {
            Vector2 slot = SlotOf(child, room.Size, unit);
            slot[_across] = room.Size[_across];
            child.Arrange(new(corner, slot), AnchorOf(child));
            corner[_along] += slot[_along] + Spacing;
        }
    }

    Vector2 SlotOf(Element child, Vector2 room, float unit)
    {
        if (child.Grow <= 0 || float.IsInfinity(unit))
            return child.Measure(room);
        room[_along] = child.Grow * unit;
        room[_across] = child.Measure(room)[_across];
        return room;
    }

    /// <summary>The length that a <see cref="Element.Grow"/> of 1 gets. It is infinite in a line without an end, as in a scroll.</summary>
    float GrowthUnit(Vector2 room)
    {
        float taken = -Spacing, growth = 0;
        foreach (Element child in Shown)
        {
            growth += child.Grow;
            taken += child.Grow > 0 ? Spacing : Spacing + child.Measure(room)[_along];
        }
        return growth > 0 ? MathF.Max(0, room[_along] - taken) / growth : 0;
    }
}
