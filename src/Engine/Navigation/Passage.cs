namespace Engine;

/// <summary>The piece of a line along z that two patches share. Both its ends touch something that blocks.</summary>
sealed class Passage(Patch west, Patch east, double south, double north)
{
    /// <summary>In metres. Nobody squeezes through less.</summary>
    public const double Narrowest = 0.005;

    public Patch West => west;

    public Patch East => east;

    public double X { get; } = east.West;

    public double South => south;

    public double North => north;

    /// <summary>Opens the passage between two patches that lie side by side, if they share enough.</summary>
    public static void Connect(Patch west, Patch east)
    {
        float x = east.West;
        double south = Math.Max(west.South.At(x), east.South.At(x)), north = Math.Min(west.North.At(x), east.North.At(x));
        if (north - south < Narrowest)
            return;
        var passage = new Passage(west, east, south, north);
        west.EastPassages.Add(passage);
        east.WestPassages.Add(passage);
    }
}
