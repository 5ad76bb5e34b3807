namespace Vantor.GameData.Tuning;

/// <summary>The rhythm of fishing. Times are seconds.</summary>
public sealed record FishingTweakable : ScriptableSingleton<FishingTweakable>
{
    public float SpotEmptyMinTime { get; init; }
    public float SpotEmptyMaxTime { get; init; }

    // A spot's first wait is shortened by a rate drawn from this range.
    public float SpotEmptyTimeInitialReductionRateMin { get; init; }
    public float SpotEmptyTimeInitialReductionRateMax { get; init; }

    public float SpotFullMinTime { get; init; }
    public float SpotFullMaxTime { get; init; }
    public float CatchingAnimationDuration { get; init; }
    public float FishEffectBeforeButtonAppearDuration { get; init; }
    public float FishEffectBeforeButtonDisappearDuration { get; init; }
    public float ButtonDisappearDuration { get; init; }
    public float WaterAltitude { get; init; }
    public float PlayerMoveDuration { get; init; }
    public float PlayerRotateDuration { get; init; }
}
