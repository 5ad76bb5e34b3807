namespace CorvaneCore.Random;

/// <summary>The shared generator, wherever it stands: nothing can replay it.</summary>
public sealed record StaticRandomSpec : ICorvaneRandomSpec
{
    public override ICorvaneRandom CreateRandom() => StaticRandom.Instance;
}
