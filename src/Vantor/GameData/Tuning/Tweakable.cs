namespace Vantor.GameData.Tuning;

/// <summary>The main tuning: loot, treasures, movement, buffs, shops and the camera. Durations are seconds, lengths metres.</summary>
public sealed partial record Tweakable : ScriptableSingleton<Tweakable>
{
    public float LineDrawerOffset { get; init; } = 0.05f;
    public float WaypointAnimationDuration { get; init; } = 1;
    public float PostFightDelay { get; init; } = 1.7f;

    // The chances, from 0 to 1, of what a defeated enemy leaves.
    public float LootDropRateBaseValueItem { get; init; } = 0.1f;
    public float LootDropRateBaseValueHealth { get; init; } = 0.2f;
    public float LootDropRateBaseValueMana { get; init; } = 0.2f;
    public float LootDropRateBaseValueCoins { get; init; } = 0.3f;
    public float LootDropRateBaseValueBooks { get; init; } = 0.05f;
    public float LootDropRateBaseValueDamageBuff { get; init; } = 0.025f;
    public float LootDropRateBaseValueAttackSpeedBuff { get; init; } = 0.025f;

    public RarityOdds[] LootItemRaritiesForDrops { get; init; } = [];

    /// <summary>From this item level on, drops use the late-game weights of their table.</summary>
    public int LootItemPowerLevelDropRateCrossOverLevel { get; init; } = 10;

    // Factors on the gold reward of the power level.
    public float LootCoinAmountMultiplierMin { get; init; } = 0.1f;
    public float LootCoinAmountMultiplierMax { get; init; } = 0.2f;
    public float CoinsPlacedInLevelMultiplierSmallPileMin { get; init; } = 0.08f;
    public float CoinsPlacedInLevelMultiplierSmallPileMax { get; init; } = 0.16f;
    public float CoinsPlacedInLevelMultiplierBigPileMin { get; init; } = 0.2f;
    public float CoinsPlacedInLevelMultiplierBigPileMax { get; init; } = 0.48f;
    public float CoinsPlacedInLevelMultiplierChestMin { get; init; } = 0.28f;
    public float CoinsPlacedInLevelMultiplierChestMax { get; init; } = 0.56f;
    public float CoinsPlacedInLevelMultiplierTrapChestMin { get; init; } = 0.48f;
    public float CoinsPlacedInLevelMultiplierTrapChestMax { get; init; } = 0.88f;

    // Factors on the potion sizes of the power level.
    public float FountainPositiveHealthMultiplier { get; init; } = 4;
    public float FountainNegativeHealthMultiplier { get; init; } = 2;
    public float FountainPositiveManaMultiplier { get; init; } = 2;
    public float FountainNegativeManaMultiplier { get; init; } = 1;
    public float AltarHealthMultiplier { get; init; } = 2;
    public float AltarManaMultiplier { get; init; } = 2;
    public float ForceDoorDamageMultiplier { get; init; } = 0.75f;
    public float ChestTrapDamageMultiplier { get; init; } = 0.75f;

    public int TypewriterDelayMs { get; init; } = 20;
    public float ForceDoorInterludeDuration { get; init; } = 2;

    public float JoystickInnerRingDragThresholdMultiplier { get; init; } = 4;
    public float JoystickOuterRingDragThresholdMultiplier { get; init; } = 10;
    public float PlayerAcceleration { get; init; } = 20;
    public float PlayerAccelerationVirtualJoystick { get; init; } = 1;
    public float PetAcceleration { get; init; } = 10;
    public float PetDeceleration { get; init; } = 10;
    public float MoveSpeed { get; init; } = 8;

    public float CombatMoveSpeed { get; init; } = 2;
    public float CombatBodySize { get; init; } = 0.5f;
    public float SpellExtraRange { get; init; } = 2;

    /// <summary>The countdown of a retreat from a fight.</summary>
    public float EscapeDuration { get; init; } = 2;

    // Both bounds are included. A treasure rate is the chance that a support item is this buff.
    public int DamageBuffPercentMin { get; init; } = 20;
    public int DamageBuffPercentMax { get; init; } = 20;
    public float DamageBuffTreasureRate { get; init; } = 0.1f;
    public int AttackSpeedBuffPercentMin { get; init; } = 10;
    public int AttackSpeedBuffPercentMax { get; init; } = 10;
    public float AttackSpeedBuffTreasureRate { get; init; } = 0.1f;

    // Counted in won dungeons.
    public int LevelsBeforeNegativeFountainsAvailable { get; init; } = 3;
    public int LevelsBeforeNegativeChestsAvailable { get; init; } = 3;
    public int LevelsBeforeDamageBuffAvailable { get; init; } = 3;
    public int LevelsBeforeAttackSpeedBuffAvailable { get; init; } = 3;

    public ShopTweakable Shop { get; init; } = new();
    public CameraTweakable Camera { get; init; } = new();

    /// <summary>Rolls the extra damage of a buff.</summary>
    public static int DamageBuffNext(Random random, int baseDamage)
    {
        float share = random.Next(Instance.DamageBuffPercentMin, Instance.DamageBuffPercentMax + 1) * 0.01f;
        return (int)MathF.Round(share * baseDamage);
    }

    /// <summary>Rolls the extra attack speed of a buff, in percent.</summary>
    public static int AttackSpeedBuffNext(Random random) => random.Next(Instance.AttackSpeedBuffPercentMin, Instance.AttackSpeedBuffPercentMax + 1);
}
