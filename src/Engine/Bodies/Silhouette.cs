namespace Engine;

/// <summary>A footprint made ready for many questions, which it answers exactly in its own axes.</summary>
readonly struct Silhouette(Footprint footprint)
{
    readonly Vector2 _ahead = GroundPlane.Heading(footprint.Yaw);
    readonly Vector2 _half = footprint.Size / 2;

    public Footprint Footprint => footprint;

    /// <summary>The radius of a circle around the centre that holds it all.</summary>
    public float Reach { get; } = (footprint.IsRound ? footprint.Size.X : footprint.Size.Length()) / 2;

    /// <summary>0 for a point inside.</summary>
    public float DistanceTo(Vector2 point)
    {
        Vector2 own = InOwnAxes(point - footprint.Centre);
        return footprint.IsRound ? MathF.Max(0, own.Length() - _half.X) : Vector2.Distance(own, Vector2.Clamp(own, -_half, _half));
    }

    /// <summary>Where a half line runs inside, with a box widened by a margin.</summary>
    public Stretch Pierce(Vector2 start, Vector2 direction, float margin = 0)
    {
        Vector2 from = InOwnAxes(start - footprint.Centre), along = InOwnAxes(direction), half = _half + new Vector2(margin);
        if (!footprint.IsRound)
            return Stretch.Ahead.Between(-half.X, half.X, from.X, along.X).Between(-half.Y, half.Y, from.Y, along.Y);

        float pace = along.LengthSquared();
        if (pace == 0)
            return from.Length() < half.X ? Stretch.Ahead : Stretch.Nothing;
        float nearest = -Vector2.Dot(from, along) / pace;
        float spare = (half.X * half.X) - (from + (along * nearest)).LengthSquared();
        if (spare <= 0)
            return Stretch.Nothing;
        float halfChord = MathF.Sqrt(spare / pace);
        return new(MathF.Max(0, nearest - halfChord), nearest + halfChord);
    }

    Vector2 InOwnAxes(Vector2 vector) => new(Vector2.Dot(vector, _ahead.Right()), Vector2.Dot(vector, _ahead));
}
