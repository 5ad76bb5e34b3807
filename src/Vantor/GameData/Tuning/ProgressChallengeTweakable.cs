/*
 * Holds the animation time, background colours and icons with which challenges are drawn. It has
 * no lookup from a challenge to its icon, so the code that shows one must pick the property
 * itself. A new kind of challenge therefore needs an icon here and a case in that code.
 */
namespace Vantor.GameData.Tuning;

/// <summary>The look of the challenges.</summary>
public sealed record ProgressChallengeTweakable : ScriptableSingleton<ProgressChallengeTweakable>
{
    public float ProgressChallengeAnimationDuration { get; init; }
    /// <summary>
    /// City and dungeon have separate backgrounds, so a change of look may need both.
    /// </summary>
    public Colour ProgressChallengeCityBackgroundColor { get; init; }
    public Colour ProgressChallengeDungeonBackgroundColor { get; init; }

    public string ChestIcon { get; init; } = "";
    public string HealIcon { get; init; } = "";
    public string LockPickIcon { get; init; } = "";
    public string TeleportIcon { get; init; } = "";
    public string BuyIcon { get; init; } = "";
    public string FireballIcon { get; init; } = "";
    public string AnalyzeIcon { get; init; } = "";
    public string BashIcon { get; init; } = "";
    public string LightningIcon { get; init; } = "";
    public string EnemyIcon { get; init; } = "";
    public string SwordIcon { get; init; } = "";
    public string BowIcon { get; init; } = "";
    public string StaffIcon { get; init; } = "";
    public string DragonIcon { get; init; } = "";
    public string PhoenixIcon { get; init; } = "";
    public string TigerIcon { get; init; } = "";
    public string FishingIcon { get; init; } = "";
}
