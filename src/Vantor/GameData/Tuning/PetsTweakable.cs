/*
 * Holds what the pets share, such as feeding time and button icons, next to the icons and portrait
 * poses of three species. GetPortraitConfig picks the pose by species; the icons have no such
 * lookup, so callers choose between active and passive themselves.
 */
namespace Vantor.GameData.Tuning;

/// <summary>The icons and portraits of pets, and how often they get hungry.</summary>
public sealed record PetsTweakable : ScriptableSingleton<PetsTweakable>
{
    public int LowHelathThresholdPercent { get; init; } = 20;
    /// <summary>
    /// 1440 minutes are 24 hours, so the default is one day.
    /// </summary>
    public int PetFeedingFrequencyMinutes { get; init; } = 1440;
    public float TigerJumpDuration { get; init; } = 0.5f;

    public string ActivateButtonIcon { get; init; } = "";
    public string DeactivateButtonIcon { get; init; } = "";
    public string TigerActiveIcon { get; init; } = "";
    public string TigerPassiveIcon { get; init; } = "";
    public string DragonActiveIcon { get; init; } = "";
    public string DragonPassiveIcon { get; init; } = "";
    public string PhoenixActiveIcon { get; init; } = "";
    public string PhoenixPassiveIcon { get; init; } = "";

    public PortraitConfig TigerPortraitConfig { get; init; } = new();
    public PortraitConfig DragonPortraitConfig { get; init; } = new();
    public PortraitConfig PhoenixPortraitConfig { get; init; } = new();

    /// <summary>
    /// An unlisted species throws, and the message shows its number rather than its name.
    /// </summary>
    public PortraitConfig GetPortraitConfig(PetType species) => species switch
    {
        PetType.Tiger => TigerPortraitConfig,
        PetType.Dragon => DragonPortraitConfig,
        PetType.Phoenix => PhoenixPortraitConfig,
        _ => throw new NotImplementedException($"Unknown pet type {(int)species}"),
    };
}
