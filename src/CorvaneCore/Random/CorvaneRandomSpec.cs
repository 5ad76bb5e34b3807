namespace CorvaneCore.Random;

/// <summary>A <see cref="CorvaneRandom"/> at the start of its sequence.</summary>
public sealed record CorvaneRandomSpec(int Seed) : ICorvaneRandomSpec
{
    public override ICorvaneRandom CreateRandom() => new CorvaneRandom(this);
}
