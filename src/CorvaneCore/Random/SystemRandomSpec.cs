namespace CorvaneCore.Random;

/// <summary>A <see cref="SystemRandom"/> at the start of its sequence.</summary>
public sealed record SystemRandomSpec(int Seed) : ICorvaneRandomSpec
{
    public override ICorvaneRandom CreateRandom() => new SystemRandom(this);
}
