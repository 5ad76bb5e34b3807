using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>Sparks that fly out from the middle of what it is put on, and fall as they fade.</summary>
public sealed class Starburst : Element
{
    const int SparkCount = 28;
    const float Reach = 440, Fall = 130;

    /// <summary>In radians. Steps of it spread any number of things evenly around a circle, without a pattern.</summary>
    const float GoldenAngle = 2.39996f;

    static readonly Motion Flight = new(1.2f, Ease.Linear, Unscaled: true);

    readonly Element[] _sparks;

    public Starburst()
    {
        (Anchor, Width, Height, Opacity, IgnoresPointer) = (Anchor.Centre, 0, 0, 0, true);
        _sparks = [.. Enumerable.Range(0, SparkCount).Select(i => this.Put(Spark(size: 9 + (4 * (i % 3)), i % 2 == 0 ? Theme.Gold : Theme.Good)))];
    }

    public void Play() => Animate(Flight, Pose).Drop();

    static Panel Spark(float size, Colour colour) =>
        new() { Width = size, Height = size, Colour = colour, Anchor = Anchor.Centre, Children = { new Halo(colour.WithAlpha(0.6f), 5 * size) } };

    void Pose(float t)
    {
        Opacity = 1 - (t * t * t);
        for (int i = 0; i < SparkCount; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * GoldenAngle);
            float way = Reach * MathF.Sqrt((i + 6f) / (SparkCount + 6)) * Motions.Settle(t);
            (_sparks[i].Shift, _sparks[i].Turn) = (new(cos * way, (0.7f * sin * way) + (Fall * t * t)), 45 + (300 * t * cos));
        }
    }
}
