/*
 * Draws what treasures, fountains, support items and altars hold, from the power record and the
 * reward rules. FillChain calls the creator that fits a sub-node, and they share _random, so
 * adding, dropping or moving a draw changes what later encounters of the same seed get. Treasures,
 * fountains and altars choose through Pick from weighted lists, where a forbidden option keeps its
 * place with weight 0. Resource specs start as copies of Plain and set only what differs.
 */
using CorvaneCore.SystemExtensions;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Hero;

namespace Vantor.LevelGenerator.Contents;

/// <summary>Piles, chests, fountains, bottles and altars. Values are drawn even where they go unused: the draws are part of a seed.</summary>
partial class EncounterSpecFactory
{
    static readonly ResourceEncounterSpec Plain = new(Story: "", OverrideRarityOdds: []);

    static Tweakable Tuning => Tweakable.Instance;

    /// <summary>
    /// The threshold is included: a hero with exactly that many completed dungeons qualifies.
    /// </summary>
    public static bool IsDamageBuffAvailable(CharacterData hero) => hero.DungeonsCompleted >= Tuning.LevelsBeforeDamageBuffAvailable;

    public static bool IsAttackSpeedBuffAvailable(CharacterData hero) => hero.DungeonsCompleted >= Tuning.LevelsBeforeAttackSpeedBuffAvailable;

    /// <summary>A number between two scaled bounds, both included.</summary>
    public static int GetRandomValueWithMultiplier(int min, int max, float multiplier, Random random) =>
        random.Next(Scaled(min, multiplier), Scaled(max, multiplier) + 1);

    /// <summary>
    /// MathF.Round takes halves to the even neighbour, so 5 * 0.5 gives 2 and 7 * 0.5 gives 4.
    /// </summary>
    static int Scaled(int value, float multiplier) => (int)MathF.Round(value * multiplier);

    static float WeightIf(bool isAllowed, float weight = 1) => isAllowed ? weight : 0;

    /// <summary>
    /// When mayHurt is false, the armed chests stay in the list with weight 0, so the same draws
    /// are made either way.
    /// </summary>
    ResourceEncounterSpec CreateResourceEncounterSpec(bool mayHurt)
    {
        (int mana, int damage, int speed) = (DrawMana(), DrawDamageBuff(), Tweakable.AttackSpeedBuffNext(_random));
        int hurt = (int)Math.Round(_random.Next(_power.HealthPotionMin, _power.HealthPotionMax) * (double)Tuning.ChestTrapDamageMultiplier);

        // A suspect chest holds the same whether its trap is armed or not.
        ResourceEncounterSpec suspect = Plain with { Story = "Chest 1", TemplateName = "ChestTrap" };
        (float Weight, ResourceEncounterSpec Spec)[] gifts =
        [
            (1.2f, WithCoins(suspect, Tuning.CoinsPlacedInLevelMultiplierTrapChestMin, Tuning.CoinsPlacedInLevelMultiplierTrapChestMax)),
            (WeightIf(_rules.Mana, 0.325f), suspect with { Mana = mana }),
            (WeightIf(_rules.DamageBuff, 0.325f), suspect with { DamageBuff = damage }),
            (WeightIf(_rules.AttackSpeedBuff, 0.325f), suspect with { AttackSpeedBuff = speed }),
        ];
        (float Weight, ResourceEncounterSpec Spec) item = (WeightIf(_rules.LootItems, 0.3f), suspect with { ContainsLootItem = true });
        // The rare chest gets the usual drop odds without Common. FindAll returns a new array, so
        // the tuning's own stays whole.
        RarityOdds[] rare = Array.FindAll(Tuning.LootItemRaritiesForDrops, odds => odds.Rarity != Rarity.Common);

        // Weights are relative to their sum. With every rule off and mayHurt false they are 13, 1,
        // 6 and 1.2, together 21.2, so a small pile has about 61 chances in 100.
        return Pick(
        [
            (13, WithCoins(Named("SmallPile"), Tuning.CoinsPlacedInLevelMultiplierSmallPileMin, Tuning.CoinsPlacedInLevelMultiplierSmallPileMax)),
            (1, WithCoins(Named("BigPile"), Tuning.CoinsPlacedInLevelMultiplierBigPileMin, Tuning.CoinsPlacedInLevelMultiplierBigPileMax)),
            (6, WithCoins(Named("Chest"), Tuning.CoinsPlacedInLevelMultiplierChestMin, Tuning.CoinsPlacedInLevelMultiplierChestMax)),
            .. gifts,
            .. gifts.Select(Armed),
            item,
            Armed(item),
            (WeightIf(_rules.LootItems, 0.5f), Named("Chest") with { ContainsLootItem = true }),
            (WeightIf(_rules.LootItems, 0.3f), Named("RareChest") with { ContainsLootItem = true, OverrideRarityOdds = rare }),
        ]);

        (float, ResourceEncounterSpec) Armed((float Weight, ResourceEncounterSpec Spec) chest) =>
            (WeightIf(mayHurt, chest.Weight), chest.Spec with { Health = -hurt });

        // The bounds are shares of the gold reward: a reward of 100 with 0.5 and 1.5 gives 50 to
        // 150 coins.
        ResourceEncounterSpec WithCoins(ResourceEncounterSpec spec, float least, float most) =>
            spec with { MinCoin = Scaled(_power.GoldReward, least), MaxCoin = Scaled(_power.GoldReward, most) };
    }

    /// <summary>
    /// Kind, sign and multiplier are picked as one, so they cannot be mixed up. A potion range of
    /// 10 to 20 with a multiplier of 1.5 gives 15 to 30, and a sign of -1 turns that into a loss of
    /// as much.
    /// </summary>
    ResourceEncounterSpec CreateFountainEncounterSpec()
    {
        (bool isMana, int sign, float multiplier) = Pick(
        [
            (1, (false, 1, Tuning.FountainPositiveHealthMultiplier)),
            (WeightIf(_rules.NegativeFountains), (false, -1, Tuning.FountainNegativeHealthMultiplier)),
            (WeightIf(_rules.Mana), (true, 1, Tuning.FountainPositiveManaMultiplier)),
            (WeightIf(_rules.Mana && _rules.NegativeFountains), (true, -1, Tuning.FountainNegativeManaMultiplier)),
        ]);
        // The difficulty is drawn before the amount. Swapping the two would change the fountains
        // of existing seeds.
        ResourceEncounterSpec fountain = Named("Fountain") with
        {
            Story = "Fountain 1",
            SkillCheckDifficultyOverride = _random.Next(_power.SkillCheckMin, _power.SkillCheckMax + 1),
        };
        return isMana
            ? fountain with { Mana = sign * GetRandomValueWithMultiplier(_power.ManaPotionMin, _power.ManaPotionMax, multiplier, _random) }
            : fountain with { Health = sign * GetRandomValueWithMultiplier(_power.HealthPotionMin, _power.HealthPotionMax, multiplier, _random) };
    }

    /// <summary>
    /// One roll from 0 up to 1 is laid over bands that follow each other. With both buffs allowed
    /// at rates of 0.1, damage takes rolls below 0.1, attack speed those below 0.2, mana those
    /// below 0.8 * 0.5 = 0.4, and health the rest.
    /// </summary>
    ResourceEncounterSpec CreateSupportEncounterSpec()
    {
        (int damage, int speed, double roll) = (DrawDamageBuff(), Tweakable.AttackSpeedBuffNext(_random), _random.NextDouble());
        // A forbidden buff has a share of 0, which leaves its band empty, so its test below cannot
        // succeed.
        float damageShare = WeightIf(_rules.DamageBuff, Tuning.DamageBuffTreasureRate);
        float buffShare = damageShare + WeightIf(_rules.AttackSpeedBuff, Tuning.AttackSpeedBuffTreasureRate);
        if (roll < damageShare)
            return Named("DamageBuff") with { DamageBuff = damage };
        if (roll < buffShare)
            return Named("AttackSpeedBuff") with { AttackSpeedBuff = speed };

        // Buffs take their share out of the mana bottles': at a third, none of those are left.
        return roll < WeightIf(_rules.Mana, (1 - buffShare) * 0.5f)
            ? Named("ManaBottle") with { Mana = DrawMana() }
            : Named("HealthBottle") with { Health = _random.Next(_power.HealthPotionMin, _power.HealthPotionMax + 1) };
    }

    /// <summary>An altar blesses by the hero's power, not by the quest's.</summary>
    AltarEncounterSpec CreateAltarEncounterSpec()
    {
        PowerLevelRecord power = _rules.HeroPower;
        int health = GetRandomValueWithMultiplier(power.HealthPotionMin, power.HealthPotionMax + 1, Tuning.AltarHealthMultiplier, _random);
        int mana = GetRandomValueWithMultiplier(power.ManaPotionMin, power.ManaPotionMax + 1, Tuning.AltarManaMultiplier, _random);
        (string Name, int Value) damage = (Blessings.Damage, DrawDamageBuff());
        // The values are drawn for all four blessings before one is picked, whatever the rules
        // allow.
        List<(float Weight, (string Name, int Value) Blessing)> offers =
        [
            (1, (Blessings.Health, health)),
            (WeightIf(_rules.Mana), (Blessings.Mana, mana)),
            (WeightIf(_rules.DamageBuff), damage),
            (WeightIf(_rules.AttackSpeedBuff), (Blessings.AttackSpeed, Tweakable.AttackSpeedBuffNext(_random))),
        ];
        (string Name, int Value) left = Pick(offers);
        // The names differ, so this removes just the blessing already on the left, and the right
        // cannot repeat it. If only health is allowed, no weight above 0 remains and the right
        // falls back to damage.
        offers.RemoveAll(offer => offer.Blessing == left);
        (string Name, int Value) right = offers.Exists(offer => offer.Weight > 0) ? Pick(offers) : damage;
        return new("Altar 1", left.Name, right.Name, left.Value, right.Value);
    }

    static ResourceEncounterSpec Named(string template) => Plain with { TemplateName = template };

    int DrawMana() => _random.Next(_power.ManaPotionMin, _power.ManaPotionMax + 1);

    int DrawDamageBuff() => Tweakable.DamageBuffNext(_random, _rules.AverageDamage);

    /// <summary>
    /// The index counts in the order of the options, so the weights must be passed on unsorted and
    /// unfiltered.
    /// </summary>
    T Pick<T>(IReadOnlyList<(float Weight, T Choice)> options) =>
        options[options.Select(option => option.Weight).PickWeightedRandomIndex(_random)].Choice;
}
