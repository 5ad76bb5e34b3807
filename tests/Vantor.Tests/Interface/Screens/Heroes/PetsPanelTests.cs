/*
 * Tests the pets page: feeding, level-ups, previews, the countdown and the choice of a companion.
 * Most tests start with OpenWithTiger, which adds a pet, has its wishes worked out, stocks fish
 * for the first wish and opens the page. Tiger, Meal and Stock read the player's state anew at
 * each use, so after a Reload they show what was saved. A value from before a meal must therefore
 * be kept in a local.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Heroes;
using Vantor.Tests.App;

namespace Vantor.Tests.Interface.Screens.Heroes;

public sealed class PetsPanelTests : HeroScreenTest
{
    /// <summary>
    /// The first pet in the bag, whatever its species. Where dragons are added before the tiger,
    /// this is a dragon.
    /// </summary>
    static Pet Tiger => PlayerState.Pets[0];
    static FoodRequest Meal => Tiger.FoodRequests[0];
    static int Stock => PlayerState.Fishes[Meal.Fish!];

    FoodRequestItem FirstRow => All<FoodRequestItem>()[0];

    [Fact]
    public void A_meal_is_eaten_and_saved_even_if_the_page_is_left_at_once()
    {
        OpenWithTiger(level: 30, meals: 1);
        (FishRecord fish, int gain) = (Meal.Fish!, Meal.Amount * Meal.Fish!.Xp);
        Assert.True(Named<HeroTab>("Pets tab").HasNews);

        // No settling here: the tab changes before the meal has had time to play out, yet the meal
        // must count in full.
        Game.Click(FirstRow);
        Click("Hero tab");

        Assert.False(Named<HeroTab>("Pets tab").HasNews);
        Reload();
        Assert.Equal((gain, true, 0), (Tiger.Xp, Meal.IsFulfilled, PlayerState.Fishes.GetValueOrDefault(fish)));
    }

    [Fact]
    public void A_meal_is_served_only_once()
    {
        OpenWithTiger(level: 30, meals: 3);

        Click(FirstRow.Name, FirstRow.Name);

        // Stock for three meals less one served leaves two, though the row was clicked twice.
        Assert.Equal(2 * Meal.Amount, Stock);
        Assert.Equal(Tiger.Xp / (float)Tiger.XpToNextLevel, Named<ProgressBar>("Pet experience").Fill.Value);
    }

    [Fact]
    public void One_fish_too_few_feeds_nobody()
    {
        OpenWithTiger(level: 30, meals: 1, spareFish: -1);

        Click(FirstRow.Name);

        // If the wish is for 3 fish, the stock is 2; it must stay at 2 and the pet gains nothing.
        Assert.Equal((0, Meal.Amount - 1), (Tiger.Xp, Stock));
    }

    [Fact]
    public void A_new_level_is_celebrated_once_and_then_the_page_goes_on_at_once()
    {
        // Listening has to begin before the level-up that is counted below.
        var reports = Reports.FromNowOn();
        OpenWithTiger(level: 1, meals: 1, lacksOnePoint: true);

        Click(FirstRow.Name);
        Assert.Single(All<PetLevelUpPopup>());
        // Space is struck until the popup is gone. The limit of 1000 ends the loop even if it
        // never closes.
        for (int frame = 0; frame < 1000 && All<PetLevelUpPopup>() is [_]; frame++)
            Game.Strike(Key.Space);
        // Clicked without settling first, since the page must respond as soon as the popup has
        // gone.
        Game.ClickAt(Named<Element>("Take along").MiddleInWindow, isHasty: true);

        Assert.Contains($"Level {Tiger.PowerLevel}", Texts);
        Assert.Single(reports.Events, sent => sent.Properties.Contains("=LevelUp") && sent.Properties.Contains("petInitialLevel=1"));
        Assert.Same(Tiger, Hero.Pet);
    }

    [Fact]
    public void Leaving_during_a_new_level_leaves_the_page_in_working_order()
    {
        OpenWithTiger(level: 1, meals: 1, lacksOnePoint: true);

        Game.Click(FirstRow);
        Click("Hero tab", "Pets tab", "Take along");

        Assert.Empty(All<PetLevelUpPopup>());
        Assert.Contains($"Level {Tiger.PowerLevel}", Texts);
    }

    [Fact]
    public void The_bar_tells_what_the_pet_itself_lacks_and_previews_its_skills()
    {
        OpenWithTiger(level: 5, meals: 0, lacksOnePoint: true);
        // Kept before the click, because the bar replaces this text with a preview of the next
        // level until the pet is clicked again.
        string present = Tiger.GetActiveDescription(Theme.Good);

        Click("Pet experience");
        // The pet starts one point short of its next level, hence 1.
        Assert.Contains(Texts, text => text.StartsWith("Gain 1<"));
        Assert.DoesNotContain(present, Texts);
        Click("Tiger");
        Assert.Contains(present, Texts);
    }

    [Fact]
    public void On_its_last_level_a_pet_shows_its_skills_and_a_full_bar_and_asks_for_no_fish()
    {
        // The pet still has a wish and the fish for it are in stock, so the missing row and news
        // come from its level alone.
        OpenWithTiger(XpLevelRecord.LastLevel, meals: 1);

        Assert.False(Named<HeroTab>("Pets tab").HasNews);
        Assert.Equal((1, "Highest level"), (Named<ProgressBar>("Pet experience").Fill.Value, Named<ProgressBar>("Pet experience").Text));
        Assert.Empty(All<FoodRequestItem>());
        Click("Pet experience");
        Assert.Contains(Tiger.GetActiveDescription(Theme.Good), Texts);
        Assert.Throws<InvalidOperationException>(() => PlayerState.Fishes.Feed(Tiger, slot: 0));
    }

    [Fact]
    public void The_list_opens_at_the_pet_that_comes_along()
    {
        // Index 24 is the dragon of level 25, far enough down that the list must scroll to it.
        PlayerState.DebugBag.Pets.AddRange(Enumerable.Range(1, 30).Select(level => Pet.CreatePet(PetType.Dragon, level)!));
        Hero.AddLevels(29);
        Hero.EquipPet(PlayerState.Pets[24], equippedByPlayer: false);
        OpenWithTiger(level: 30, meals: 0);

        Game.Click(All<PetItemImage>()[24]);   // fails if it is out of sight
    }

    [Fact]
    public void The_countdown_runs_after_2038_and_stops_at_zero()
    {
        // Seconds since 1970 outgrow a signed 32-bit number in January 2038, so this date would
        // expose such a counter.
        Game.Now = new(2040, 1, 1, 0, 0, 0, TimeSpan.Zero);
        PetsTweakable.Instance = PetsTweakable.Instance with { PetFeedingFrequencyMinutes = 90 };
        OpenWithTiger(level: 1, meals: 0);
        // Of the 90 minutes a second or so has passed while the page opened, so the last digit is
        // left open.
        Assert.StartsWith("01:29:5", All<CountdownLabel>().Single().Text);

        // Ten minutes more than the countdown lasts, to show that it doesn't go below zero.
        Wait(minutes: 100);
        Settle();
        Assert.Equal("00:00:00", All<CountdownLabel>().Single().Text);
    }

    [Fact]
    public void The_tutorial_leads_to_the_pets_of_which_one_comes_along_or_none()
    {
        PlayerState.DebugBag.Pets.AddRange([Pet.CreatePet(PetType.Tiger, 1)!, Pet.CreatePet(PetType.Dragon, 1)!]);
        Hero.UnseenPets.Add(PlayerState.Pets[1]);
        StartTutorial();
        OpenHero();
        Assert.Equal("Pets tab", PointedAt);
        Click("Pets tab");
        // The dragon is still unseen, so the tab keeps its news until that pet is clicked.
        Assert.Equal(("Take along", true), (PointedAt, Named<HeroTab>("Pets tab").HasNews));

        Click("Take along", "Dragon", "Take along");
        // Taking the dragon along replaces the tiger, so a single mark remains.
        Assert.Equal([false, true], All<PetItemImage>().Select(cell => cell.Mark.IsActive));
        Assert.False(Named<HeroTab>("Pets tab").HasNews);

        Close();
        OpenHero();
        Click("Leave at home");
        Reload();
        Assert.Null(Hero.Pet);
    }

    /// <param name="meals">How often the stock would pay for the first wish.</param>
    void OpenWithTiger(int level, int meals, int spareFish = 0, bool lacksOnePoint = false)
    {
        // One point below the next level, so that a single meal is enough to reach it.
        int xp = lacksOnePoint ? PetRecord.Get(PetType.Tiger, level).XpToNextLevel - 1 : 0;
        PlayerState.DebugBag.Pets.Add(Pet.CreatePet(PetType.Tiger, level, xp)!);
        // The pet must be in the bag by now, and Meal can't be read before its wishes exist.
        PetFoodRequirementsProvider.UpdatePetFoodRequirements(PlayerState.Pets, Hero.GetPetFeedingData());
        // For a wish of 4 fish, 3 meals give 12; 1 meal with -1 to spare gives 3, one too few.
        PlayerState.DebugBag.Fishes[Meal.Fish!] = (meals * Meal.Amount) + spareFish;
        OpenHero();
        Click("Pets tab");
    }
}
