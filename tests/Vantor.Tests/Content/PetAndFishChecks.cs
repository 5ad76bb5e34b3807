/*
 * Checks the tables of pets, fish and baits against each other, the hero's levels and the enums.
 * The records are read through their own static getters, and most tests run one condition over all
 * rows. Pets are looked up by PetType, so a new species is drawn into these checks as soon as the
 * enum has it.
 */
using Vantor.GameData;
using Vantor.Hero.Pets;

namespace Vantor.Tests.Content;

public sealed class PetAndFishChecks : ContentCheck
{
    static readonly PetType[] Species = Enum.GetValues<PetType>();

    static FishRecord[] Fishes => FishRecord.GetAllFishes();

    [Fact]
    public void Pets_have_a_figure_and_a_picture() =>
        Every(Species.Select(species => PetVisualRecord.Get(species.ToString())), pet => pet.GetPrefab() != null && pet.Sprite != null);

    [Fact]
    public void Pets_can_grow_as_far_as_the_hero()
    {
        // The levels must match the hero's one by one and in order; a gap, a doubled row or an
        // extra one fails.
        Every(Species, species =>
            PetRecord.LevelsOf(species).Select(row => row.PowerLevel).SequenceEqual(XpLevelRecord.FromCSV().Select(row => row.XpLevel)));
        // The cost may stay level from one step to the next but must not fall.
        Every(Species.Select(PetRecord.LevelsOf).SelectMany(Steps), step =>
            step.Before.XpToNextLevel >= 1 && step.After.XpToNextLevel >= step.Before.XpToNextLevel);
        // No level follows the last row, so its cost has to be out of reach.
        Every(Species, species => PetRecord.LevelsOf(species)[^1].XpToNextLevel > 1_000_000_000);
    }

    [Fact]
    public void Pet_skills_fit_a_fight()
    {
        Every(PetRecord.LevelsOf(PetType.Tiger), pet => pet is TigerPetRecord { HealingEffectPercentage: 1 });   // a plain factor, despite its name
        Every(PetRecord.LevelsOf(PetType.Phoenix), pet => pet is PhoenixPetRecord { ActiveCooldown: >= 1.5f });
    }

    [Fact]
    public void Fish_have_one_eater_and_cannot_be_sold_at_a_profit()
    {
        Every(Fishes, fish => FishRecord.GetEaters(fish).Count == 1);
        Every(Fishes, fish => fish.SellCost < fish.BuyCost);
        Every(Fishes, fish => fish is { Sprite: not null, FeedingValue: > 0, BundleSize: > 0 } && fish.DifficultyMin <= fish.DifficultyMax);
    }

    /// <summary>
    /// The slot at index i needs at least i + 1 fitting fish. The third slot, index 2, needs three:
    /// even if the two before it took two of them, one is left.
    /// </summary>
    [Fact]
    public void A_pet_never_has_to_ask_for_one_fish_twice() =>
        Every(PetFeedingSlotRecord.FromCSV().Index(), slot => Species.All(species =>
            FishRecord.GetPetPreferences(species).Fishes
                .Count(fish => slot.Item.GetEligibleRarities().Contains(fish.Rarity) && fish.FeedingValue <= slot.Item.FeedingValue) > slot.Index));

    [Fact]
    public void There_is_one_bait_of_each_rarity_named_after_it()
    {
        // Sorted and compared with the whole enum, so a missing rarity fails as well as a doubled
        // one.
        Assert.Equal(Enum.GetValues<Rarity>(), BaitRecord.FromCSV().Select(bait => bait.Rarity).Order());
        Every(BaitRecord.FromCSV(), bait => bait.Id == bait.Rarity.ToString() && bait.Sprite != null);
        Unique(BaitRecord.FromCSV().Select(bait => bait.SkillBonus));
    }

    [Fact]
    public void The_bait_shop_sells_baits_and_gives_a_new_hero_his_first()
    {
        Every(BaitShopRecord.FromCSV(), offer => offer is { BaitRecord: not null, BundleSize: > 0 });
        // Exactly one offer may be free; a second would fail too.
        Assert.Single(BaitShopRecord.FromCSV(), offer => offer is { Cost: 0, MinAmount: > 0 });
    }
}
