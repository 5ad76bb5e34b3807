namespace Vantor.GameData.Tuning;

/// <summary>How a figure poses for its portrait, and where the light stands.</summary>
public sealed record PortraitConfig
{
    public float AdditionalScale { get; init; } = 1;
    public Quaternion RotationOverride { get; init; } = Quaternion.Identity;
    public Vector3 PositionOverride { get; init; }
    public Vector3 LightPositionOverride { get; init; }
}
