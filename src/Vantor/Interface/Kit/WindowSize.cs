namespace Vantor.Interface.Kit;

/// <summary>The sizes of windows.</summary>
/// <param name="Height">Null is as high as the content.</param>
/// <param name="Lift">How far it stands above the middle of the screen.</param>
public readonly record struct WindowSize(float Width, float? Height, float Lift = 0)
{
    public static WindowSize Small => new(760, 600);
    public static WindowSize Medium => new(1200, 780);

    /// <summary>Fits between the counters and the bar of the town.</summary>
    public static WindowSize Large => new(1640, 820, Lift: 34);
}
