namespace Vantor.LevelGenerator.Layout;

/// <summary>Holds the middles of two discs at a distance.</summary>
sealed class Rod(Disc a, Disc b, float length)
{
    public readonly Disc A = a, B = b;
    public float Length = length;
}
