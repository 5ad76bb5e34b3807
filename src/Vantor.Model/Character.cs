namespace Vantor.Model;

/// <summary>The hero of the older model.</summary>
public sealed class Character
{
    public int Level { get; set; }
    public int Xp { get; set; }
}
