/*
 * Holds the adjustable look and pace of the interface as one immutable record, reached as a
 * singleton through its base class. Values that belong to one popup, bar or effect sit in nested
 * records, which the outer record creates empty so that a group left unset is still there to read.
 * Since properties are init-only, a different value needs a new record or a "with" copy, and such
 * a copy shares the nested records it doesn't replace.
 */
namespace Vantor.GameData.Tuning;

/// <summary>Colours and timings of the screens. Durations are seconds.</summary>
public sealed record UITweakable : ScriptableSingleton<UITweakable>
{
    public Colour PlayerCannotAffordColor { get; init; } = new(255, 0, 0);
    /// <summary>
    /// Setting this replaces the whole collection: a style missing from the new one falls back to
    /// an empty InteractionStyle, not to the one held before.
    /// </summary>
    public InteractionStyleCollection InteractionStyles { get; init; } = new();

    /// <summary>
    /// The durations have no initialiser, so one that is left unset is 0 seconds.
    /// </summary>
    public float ProgressChallengeProgressBarDuration { get; init; }
    public float ProgressChallengeNotificationDuration { get; init; }
    public float LevelBannerTimeBeforeSkipAllowed { get; init; }
    public float LevelBannerAutomaticDismissTime { get; init; }
    public XpBarValues XpBar { get; init; } = new();
    public LevelUpPopupValues LevelUpPopup { get; init; } = new();
    public LootEffectValues LootEffect { get; init; } = new();

    // An item's power, compared with that of the item being worn.
    public Colour PowerTextIsBetter { get; init; }
    /// <summary>
    /// Equal power has its own colours, so a comparison has three outcomes: against a worn item of
    /// 40, an item of 50 is better, 40 the same and 30 worse. The text and background colours cover
    /// the same three.
    /// </summary>
    public Colour PowerTextIsSame { get; init; }
    public Colour PowerTextIsWorse { get; init; }
    public Colour PowerBgIsBetter { get; init; }
    public Colour PowerBgIsSame { get; init; }
    public Colour PowerBgIsWorse { get; init; }

    public AtlarPopupValues AtlarPopup { get; init; } = new();
    /// <summary>
    /// The four decal colours match the four kinds of blessing in AtlarPopupValues, so a new kind
    /// needs an entry here and a pair of colours there.
    /// </summary>
    public Colour AltarDecalColorHealth { get; init; }
    public Colour AltarDecalColorMana { get; init; }
    public Colour AltarDecalColorDamage { get; init; }
    public Colour AltarDecalColorAttackSpeed { get; init; }

    /// <summary>The look of the bubble and the button of one kind of interaction.</summary>
    public sealed record InteractionStyle
    {
        /// <summary>
        /// Starts as an empty string rather than null, so a style without an icon can be read
        /// without a null check.
        /// </summary>
        public string Icon { get; init; } = "";
        public Colour BubbleColor { get; init; }
        public Colour ButtonColor { get; init; }
    }

    public sealed record InteractionStyleCollection
    {
        public InteractionStyle QuestAvailable { get; init; } = new();
        public InteractionStyle QuestInProgress { get; init; } = new();
        public InteractionStyle QuestClaimable { get; init; } = new();
        public InteractionStyle Story { get; init; } = new();
        public InteractionStyle ItemAction { get; init; } = new();
        public InteractionStyle PortalAction { get; init; } = new();
    }

    public sealed record XpBarValues
    {
        public float TimeToFillXp { get; init; }
        public float TimeToLevelUp { get; init; }
        public float DelayBeforeFill { get; init; }
        /// <summary>
        /// A scale, unlike its neighbours, which are seconds.
        /// </summary>
        public float LevelUpMaxScale { get; init; }
    }

    public sealed record LevelUpPopupValues
    {
        public float WaitTimeBeforeRewardContainers { get; init; }
        /// <summary>
        /// A speed, so raising it shortens the fill, whereas raising the durations beside it
        /// lengthens their steps.
        /// </summary>
        public float XpFillSpeed { get; init; }
        public float XpFlipDuration { get; init; }
        public float WaitTimeBetweenRewardContainers { get; init; }
    }

    /// <summary>How loot flies to its counter.</summary>
    public sealed record LootEffectValues
    {
        public float DelayBeforeFly { get; init; }
        public float StaggerDuration { get; init; }
        public float FlyDuration { get; init; }
    }

    /// <summary>The cards of an altar's blessings.</summary>
    public sealed record AtlarPopupValues
    {
        public Colour HealthBgColor { get; init; }
        public Colour HealthBgGradientColor { get; init; }
        public Colour ManaBgColor { get; init; }
        public Colour ManaBgGradientColor { get; init; }
        public Colour DamageBgColor { get; init; }
        public Colour DamageBgGradientColor { get; init; }
        public Colour AttackSpeedBgColor { get; init; }
        public Colour AttackSpeedBgGradientColor { get; init; }
    }
}
