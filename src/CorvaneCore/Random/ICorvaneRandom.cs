namespace CorvaneCore.Random;

/// <summary>A source of whole numbers. Upper limits are never reached.</summary>
public interface ICorvaneRandom
{
    int Next();

    int Next(int maxValue);

    int Next(int minValue, int maxValue);
}
