namespace CorvaneCore.Random;

/// <summary>Says how to build a generator, so that a replay can draw the same numbers again.</summary>
public abstract record ICorvaneRandomSpec
{
    public abstract ICorvaneRandom CreateRandom();
}
