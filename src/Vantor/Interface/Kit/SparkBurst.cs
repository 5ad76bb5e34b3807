namespace Vantor.Interface.Kit;

/// <summary>Sparks that fly out from the middle of what it is put on, and fall as they fade.</summary>
public sealed class SparkBurst : Element
{
    const int SparkCount = 28;

    /// <summary>As a share of the reach.</summary>
    const float Fall = 0.3f;

    /// <summary>In radians. Steps of it spread any number of things evenly around a circle, without a pattern.</summary>
    const float GoldenAngle = 2.39996f;

    static readonly Motion Flight = new(1.2f, Ease.Linear, Unscaled: true);

    readonly Element[] _sparks;
    readonly float _reach;

    /// <param name="colour">Of every second spark; the others are golden.</param>
    public SparkBurst(Colour colour, float reach)
    {
        (Anchor, Width, Height, IsActive, IgnoresPointer, _reach) = (Anchor.Centre, 0, 0, false, true, reach);
        _sparks = [.. Enumerable.Range(0, SparkCount).Select(i => this.Put(Spark(size: 9 + (4 * (i % 3)), i % 2 == 0 ? Theme.Gold : colour)))];
    }

    public void Play() => Animate(Flight, Pose).Drop();

    /// <param name="progress">From 0 to 1, where it is gone.</param>
    public void Pose(float progress)
    {
        (IsActive, Opacity) = (progress < 1, 1 - (progress * progress * progress));
        for (int i = 0; i < SparkCount; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * GoldenAngle);
            float way = MathF.Sqrt((i + 6f) / (SparkCount + 6)) * Motions.Settle(progress);
            _sparks[i].Shift = _reach * new Vector2(cos * way, (0.7f * sin * way) + (Fall * progress * progress));
        }
    }

    static Board Spark(float size, Colour colour) => new("dot")
    {
        Width = size,
        Height = size,
        Colour = colour,
        Anchor = Anchor.Centre,
        Children = { new Halo(colour.WithAlpha(0.6f), 5 * size) },
    };
}
