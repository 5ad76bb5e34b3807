/*
 * Gathers the values that time and colour what happens to the hero. The top level holds durations,
 * the distance of an escape and the book's icon, while three nested records group floating
 * effects, loot colours and the low-health glow. Those records aren't singletons of their own, so
 * code reaches them through PlayerTweakable.Instance, for example Instance.LootEffects.RareColor.
 * Nothing is computed here.
 */
namespace Vantor.GameData.Tuning;

/// <summary>How the hero, and what happens to him, is shown. Durations are seconds.</summary>
public sealed record PlayerTweakable : ScriptableSingleton<PlayerTweakable>
{
    public float CoinChangeDuration { get; init; }
    public float DeathAnimationDuration { get; init; }
    public float EscapeAnimationDuration { get; init; }
    public float EscapeDistance { get; init; }
    public float EscapeFastDuration { get; init; }
    public float SpellCooldownDuration { get; init; }
    public float TeleportDuration { get; init; }
    public string BookIconSprite { get; init; } = "";
    /// <summary>
    /// The three groups start as new records, so they can be read even when nothing has filled
    /// them. Their properties are init-only: to change one value in a test, copy both levels, as in
    /// Instance with { Effects = Instance.Effects with { ReappearEffectTime = 1 } }.
    /// </summary>
    public EffectsTweakable Effects { get; init; } = new();
    public LootTweakable LootEffects { get; init; } = new();
    public BattleGlowTweakable BattleGlow { get; init; } = new();

    /// <summary>The numbers and icons that float over fighters.</summary>
    public sealed record EffectsTweakable
    {
        /// <summary>
        /// Floats here have no default of their own and stay 0 unless the tuning data sets them.
        /// </summary>
        public float DelayBeforeDamageEffect { get; init; }
        public float DelayBeforeAffixDamageEffect { get; init; }
        public float PlayerDamageEffectPositionOffset { get; init; }
        public float ReappearEffectTime { get; init; }

        public Colour PlayerDamageColor { get; init; }
        public Colour EnemyDamageColor { get; init; }
        public Colour HealingColor { get; init; }
        public Colour ManaColor { get; init; }
        public Colour CoinColor { get; init; }
        public Colour DodgeColor { get; init; }
        public Colour PoisonColor { get; init; }
        public Colour FireColor { get; init; }
        public Colour LightningColor { get; init; }
        public Colour PetDamageColor { get; init; }
        public Colour StunColor { get; init; }
        public Colour DamageBuffColor { get; init; }
        public Colour AttackSpeedBuffColor { get; init; }

        public string IconHP { get; init; } = "";
        public string IconMana { get; init; } = "";
        public string IconCritical { get; init; } = "";
        public string IconDodge { get; init; } = "";
        public string IconStun { get; init; } = "";
        public string IconPoison { get; init; } = "";
        public string IconFirstStrike { get; init; } = "";
        public string IconLightning { get; init; } = "";
        public string IconCoin { get; init; } = "";
        public string IconDamageBuff { get; init; } = "";
        public string IconAttackSpeedBuff { get; init; } = "";
        public string IconPetDamage { get; init; } = "";
        public string IconFireballDamage { get; init; } = "";
    }

    /// <summary>The colour of loot by its rarity.</summary>
    public sealed record LootTweakable
    {
        /// <summary>
        /// One colour for each value of Rarity, listed from the rarest down. Nothing here maps a
        /// Rarity to its colour, so a new rarity needs a property here and a case wherever the
        /// colour is chosen.
        /// </summary>
        public Colour LegendaryColor { get; init; }
        public Colour EpicColor { get; init; }
        public Colour RareColor { get; init; }
        public Colour CommonColor { get; init; }
    }

    /// <summary>The glow that warns of low health.</summary>
    public sealed record BattleGlowTweakable
    {
        /// <summary>A share from 0 to 1, despite its name.</summary>
        public float BattleGlowActivationHealthPercentage { get; init; }

        /// <summary>
        /// Frequency, strength and greatest alpha shape the glow itself; the share above only
        /// decides when it starts.
        /// </summary>
        public float BattleGlowThrobFrequency { get; init; }
        public float BattleGlowThrobStrength { get; init; }
        public float BattleGlowMaxAlpha { get; init; }
    }
}
