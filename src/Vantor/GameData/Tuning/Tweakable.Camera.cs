namespace Vantor.GameData.Tuning;

partial record Tweakable
{
    /// <summary>How the camera follows the hero, and how it closes in on a fight.</summary>
    public sealed record CameraTweakable
    {
        public float CameraStiffness { get; init; } = 0.5f;
        public BattleCamSettings BattleCamSettingsMelee { get; init; } = new(4, 2, 3, 1);
        public BattleCamSettings BattleCamSettingsProjectile { get; init; } = new(2.5f, 1, 2.5f, 1.5f);
    }

    /// <summary>Where the camera goes during a fight.</summary>
    public sealed record BattleCamSettings(
        float BattleCamOffsetDown, float BattleCamOffsetForward, float BattleCamTransitionStrength, float BattleCamTargetOffsetForward);
}
