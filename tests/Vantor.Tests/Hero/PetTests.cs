using Vantor.Combat.Pets;
using Vantor.GameData;
using Vantor.Hero.Pets;

namespace Vantor.Tests.Hero;

public sealed class PetTests : HeroTest
{
    const string Arrow = "<sprite name=\"Arrow\"><color=#aadf71>";

    static readonly Colour Green = new(0x0a, 0xc8, 0x1e);

    [Theory]
    [InlineData(-5, 1, 10)]
    [InlineData(14, 1, 24)]
    [InlineData(15, 2, 0)]
    [InlineData(15 + 27 + 3, 3, 3)]
    public void Each_level_of_a_meal_costs_its_own_experience(int gain, int level, int xp)
    {
        Pet pet = Pet.CreatePet(PetType.Dragon, 1, 10)!;

        pet.GainXp(gain);

        Assert.Equal((level, xp), (pet.PowerLevel, pet.Xp));
        Assert.Equal(DragonPetRecord.FromCSV(level).Affix, pet.Affix);
    }

    [Fact]
    public void On_its_last_level_a_pet_stays_with_a_full_bar()
    {
        int last = PetRecord.LevelsOf(PetType.Tiger)[^1].PowerLevel;
        Pet pet = Pet.CreatePet(PetType.Tiger, last, 5)!;

        pet.GainXp(int.MaxValue);

        Assert.Equal((last, pet.XpToNextLevel, false), (pet.PowerLevel, pet.Xp, pet.HasNextLevel));
    }

    [Theory]
    [InlineData(PetType.Tiger, 44, -1, 1, 0.1f)]
    [InlineData(PetType.Dragon, 0, 3, 0, 0)]
    [InlineData(PetType.Phoenix, 0, 2, 0, 0)]
    public void A_tiger_has_health_where_the_others_have_uses(PetType species, int health, int uses, int healing, float speed)
    {
        Pet pet = Pet.CreatePet(species, 1)!;

        Assert.Equal((health, uses, healing), (pet.InitialHealth, pet.UsageCap, pet.HealingEffectPercentage));
        Assert.Equal(speed, pet.GetAttackSpeedBonus(), 0.0001f);
        Assert.All([pet.InventorySprite, pet.ActiveIcon, pet.PassiveIcon], picture => Assert.True(Game.Assets.Has(picture!)));
    }

    [Fact]
    public void Only_an_open_request_with_enough_of_its_fish_can_be_served()
    {
        FishRecord fish = FishRecord.GetAllFishes()[0];
        Pet pet = Pet.CreatePet(PetType.Tiger, 1)!;
        bool CanFeed(int owned) => pet.IsAnyFoodRequestFulfillable(new Dictionary<FishRecord, int> { [fish] = owned });
        Assert.False(CanFeed(9));

        (pet.FoodRequests[1].Fish, pet.FoodRequests[1].Amount) = (fish, 3);
        Assert.Equal((false, true), (CanFeed(2), CanFeed(3)));

        pet.FoodRequests[1].IsFulfilled = true;
        Assert.False(CanFeed(9));
    }

    [Fact]
    public void The_largest_meal_takes_no_common_fish() =>
        Assert.Equal([Rarity.Rare, Rarity.Epic, Rarity.Legendary], PetFeedingSlotRecord.FromCSV()[2].GetEligibleRarities());

    [Theory]
    [InlineData(12, 6, "7-12", "6")]
    [InlineData(11, 5, "<color=#0AC81E>7-12</color>", "6")]
    [InlineData(13, 8, "7-12", "<color=#0AC81E>6</color>")]
    public void Descriptions_colour_what_got_better(int formerDamage, float formerCooldown, string damage, string cooldown)
    {
        Pet pet = Pet.CreatePet(PetType.Dragon, 1)!;

        string text = pet.GetPassiveDescription(Green, new DragonPetAffix(7, formerDamage, formerCooldown));

        Assert.Equal(string.Format(pet.VisualRecord.PassiveDescription, damage, cooldown), text);
        Assert.DoesNotContain("<color", pet.GetActiveDescription(Green));
    }

    [Fact]
    public void The_tooltip_names_what_the_real_pet_lacks_and_what_the_next_level_adds()
    {
        Pet pet = Pet.CreatePet(PetType.Tiger, 1, 20)!, next = Pet.CreatePet(PetType.Tiger, 2)!;

        Assert.Equal(
            $"Gain 5<sprite name=\"XP_Pet\"> to level up\n{Arrow}+3 health<sprite name=\"Health\">\n"
                + $"{Arrow}+1 max damage<sprite name=\"Attack\">\n{Arrow}+2% attack speed<sprite name=\"AttackSpeed\">",
            next.GetLevelUpText(pet.Action, new TigerPetAffix(8), pet.XpToNextLevel - pet.Xp));
        Assert.Equal("Gain 27<sprite name=\"XP_Pet\"> to level up\n", next.GetLevelUpText(next.Action, next.Affix));
    }

    [Fact]
    public void A_gain_of_a_tenth_reads_as_a_tenth() =>
        Assert.Equal("+0.1seconds<sprite name=\"Stun\">", Pet.CreatePet(PetType.Dragon, 1)!.GetActiveLevelUpText(new DragonPetAction(3, 2.9f, 10)));
}
