/*
 * Checks the tuning values for blanks, zeros and ranges that the game could not work with.
 * ValuesOf reads the properties of a tuning object by reflection, so a new value on a listed
 * object is checked without a change here. It does not go down into nested objects; these have to
 * be listed by themselves. The other tests compare single values with each other or with the
 * locations.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay;

namespace Vantor.Tests.Content;

public sealed class TuningChecks : ContentCheck
{
    static Tweakable Main => Tweakable.Instance;
    static Tweakable.ShopTweakable Shop => Main.Shop;

    /// <summary>Among these are all that something is divided by.</summary>
    [Fact]
    public void Durations_speeds_and_scales_are_above_zero()
    {
        object[] timings =
        [
            Main, PlayerTweakable.Instance, PlayerTweakable.Instance.BattleGlow, UITweakable.Instance, UITweakable.Instance.XpBar,
            UITweakable.Instance.LevelUpPopup, UITweakable.Instance.LootEffect, MapTweakable.Instance, QuestTweakable.Instance,
            SkillCheckTweakable.Instance, FishingTweakable.Instance, PetsTweakable.Instance, EnemyTweakable.Instance,
            ProgressChallengeTweakable.Instance,
        ];

        // Just plain float properties are seen here and plain int ones below; nullable numbers,
        // arrays and nested objects are not.
        Every(timings.SelectMany(ValuesOf<float>), number => number.Value > 0);
        Every(timings.SelectMany(ValuesOf<int>), number => number.Value > 0);
    }

    [Fact]
    public void No_picture_or_colour_is_left_out()
    {
        // Each string property of these objects is taken for the path of an asset, so an object
        // that also holds other texts does not belong in this list.
        object[] looks =
        [
            PlayerTweakable.Instance, PlayerTweakable.Instance.Effects, PlayerTweakable.Instance.LootEffects, UITweakable.Instance,
            UITweakable.Instance.AtlarPopup, MapTweakable.Instance, MasteryTweakable.Instance, QuestTweakable.Instance, PetsTweakable.Instance,
            SkillCheckTweakable.Instance, ProgressChallengeTweakable.Instance,
            .. ValuesOf<UITweakable.InteractionStyle>(UITweakable.Instance.InteractionStyles).Select(style => style.Value),
            .. ValuesOf<Prefabs.GateDecalTweakable>(Prefabs.Instance).Select(gate => gate.Value),
        ];

        Every(looks.SelectMany(ValuesOf<string>), picture => Assets.Has(picture.Value));
        Every(looks.SelectMany(ValuesOf<Colour>), colour => colour.Value.Alpha > 0);
    }

    [Fact]
    public void Shops_restock_within_a_day_and_their_sold_marks_fit_into_one_number()
    {
        // The interval is found by its name, so one without "Minutes" in it goes unchecked. Both
        // ends are excluded: 1439 passes, 1440 fails.
        Every(ValuesOf<int>(Shop).Where(value => value.Name.Contains("Minutes")), interval => interval.Value is > 0 and < 24 * 60);
        // One number holds the sold marks of a shop, hence the limit of 32 slots.
        Every([Shop.ShopItemCount, Shop.BaitShopSlots, Shop.PetFoodShopSlots], slots => slots is > 0 and <= 32);
        Assert.Equal(0, Shop.AdditionalItemCountOnLevelUp);   // above 0, a scripted purchase shifts later slots under their sold marks
    }

    [Fact]
    public void Rarities_can_be_drawn_and_priced()
    {
        // Single odds may be 0, but not all of a table, or there would be nothing to draw from.
        Every([Main.LootItemRaritiesForDrops, Shop.RarityOdds], table => table.Sum(entry => entry.Odds) > 0);
        // Not sorted first, so the factors must stand in the order of the enum, each rarity once.
        Assert.Equal(Enum.GetValues<Rarity>(), Shop.RarityCostFactor.Select(factor => factor.Rarity));
    }

    [Fact]
    public void Values_that_are_easily_misread_lie_in_their_range()
    {
        Assert.InRange(PlayerTweakable.Instance.BattleGlow.BattleGlowActivationHealthPercentage, 0.05f, 0.95f);   // a share
        Assert.InRange(Main.PlayerAccelerationVirtualJoystick, 0.01f, 0.5f);   // the seconds to full speed
        Assert.InRange(PetsTweakable.Instance.TigerJumpDuration, 0.01f, 0.5f);
        Every(Steps(QuestTweakable.Instance.NewQuestSlotTrophyRequirements), step => step.After > step.Before);
    }

    /// <summary>
    /// The smaller vision radius is the strict case. With an aggro range of 8 and 2 of extra range,
    /// it must be at least 10.
    /// </summary>
    [Fact]
    public void Spells_reach_nothing_that_the_hero_cannot_see() =>
        Every(Locations, location => MapTweakable.Instance.VisionRadiusLow >= location.AggroRanges.AggroRangeMandatoryFight + Main.SpellExtraRange);

    [Fact]
    public void Floating_numbers_differ_at_a_glance()
    {
        (string Name, Colour Value)[] colours = [.. ValuesOf<Colour>(PlayerTweakable.Instance.Effects)];

        // Each pair is compared, and a colour is told from itself by name, so two effects with
        // equal colours still fail. A difference of 30 in green alone is too little; 30 in green
        // and 20 in blue gives about 36 and passes.
        Every(colours, one => colours.All(other => other.Name == one.Name || Vector3.Distance(Rgb(one.Value), Rgb(other.Value)) >= 35));
    }

    static Vector3 Rgb(Colour colour) => new(colour.Red, colour.Green, colour.Blue);

    /// <summary>
    /// Properties that cannot be written are skipped, which leaves out computed ones. The type must
    /// match exactly, and the name carries its class so that a failure tells where to look.
    /// </summary>
    static IEnumerable<(string Name, T Value)> ValuesOf<T>(object tuning) =>
        tuning.GetType().GetProperties().Where(value => value.CanWrite && value.PropertyType == typeof(T))
            .Select(value => ($"{tuning.GetType().Name}.{value.Name}", (T)value.GetValue(tuning)!));
}
