/*
 * Moves between the screens of the town's bottom bar by keys and clicks, and checks that the hero
 * and the town come back properly. A playthrough whose quest is null takes place in town, and its
 * last argument prepares the hero; Finish does so with a quest that only waits to be handed in.
 * The tests let a screen settle for a second before they use it, except where haste is the point.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Screens.Quests;
using Vantor.Prototypes;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class TownBarTests
{
    [Fact]
    public void The_quest_log_brings_the_hero_before_the_giver_and_he_walks_again_when_he_is_paid()
    {
        // About 11 units from the start, so a hero within 2.5 of it has been brought there.
        Vector3 post = new(8, 0, 8);
        using var run = new Playthrough(level => TownTests.PlaceBram(level, post), quest: null, hero => Finish(hero, TownTests.Quest));
        run.PressUntil(Key.J, run.Shows<QuestLog>);
        run.Game.Run(seconds: 1);

        run.Game.Click("Hand in");
        run.Game.RunUntil(run.Shows<StoryPopup>);

        Vector3 towardsGiver = Vector3.Normalize(post - run.Avatar.Position);
        Assert.InRange(run.DistanceTo(post), 1, 2.5f);
        // The dot product of two unit vectors is the cosine of the angle between them; 0.95 allows
        // about 18 degrees.
        Assert.InRange(Vector3.Dot(towardsGiver, run.Avatar.Object.Forward), 0.95f, 1.01f);
        Assert.Equal(BottomBar.Selection.Town, run.Hud.CityBottomBar!.CurrentSelection);

        // The closing story comes first and the victory after it, so the answers must keep this
        // order.
        run.Answer<StoryPopup>(Key.Enter);
        run.Answer<QuestEndWinPopup>(Key.Enter);

        Assert.True(run.Hero.HasCompletedQuest(TownTests.Quest) && run.Hud.CityBottomBar.Object.IsActive);
        run.AssertFree();
    }

    [Fact]
    public void A_tab_that_is_left_while_its_rewards_fly_does_not_uncover_the_town_below_the_next()
    {
        string quest = "";
        // The callback runs while the playthrough is built, so the quest's name is set by the time
        // its row is looked up.
        using var run = new Playthrough(_ => { }, quest: null, hero =>
            Finish(hero, quest = QuestCollection.FromCSV().OfType<DynamicQuestRecord>().First().Name));
        run.PressUntil(Key.J, run.Shows<QuestLog>);
        run.Game.Run(seconds: 1);

        Element entry = run.The<QuestLog>().Object.FindAll<Element>().Single(row => row.Name == quest);
        run.Game.Pointer.MoveTo(entry.FindAll<Element>().First(part => part.Name == "Claim").MiddleInWindow);
        run.Game.Pointer.Press(isSure: true);
        run.Game.Pointer.Release();
        // The next tab is struck with no wait after the click, while the rewards are still on
        // their way. The three seconds that follow let them arrive under the open hero screen.
        run.Game.Strike(Key.H);
        run.Game.Run(seconds: 3);

        Assert.True(run.Shows<HeroPopup>() && run.Hero.ActiveQuests.All(active => active.id != quest));
        Assert.False(run.Hud.MapButton.IsActive || run.Hud.SettingsButtonContainer.IsActive || run.Hud.Background.IsActive);
    }

    [Fact]
    public void A_tab_opens_at_once_while_the_one_before_fades_and_a_hasty_key_is_not_lost()
    {
        using var run = new Playthrough(_ => { }, quest: null);
        run.PressUntil(Key.H, run.Shows<HeroPopup>);
        run.Game.Run(seconds: 1);

        run.Game.Strike(Key.K);
        run.Game.Run(seconds: 0.1f);
        Assert.True(run.Shows<HeroPopup>() && run.Shows<MasteryPopup>());
        // Struck a tenth of a second into the change, with both screens still showing. If the key
        // were dropped, the mastery screen would still be there at the end.
        run.Game.Strike(Key.T);
        run.Game.Run(seconds: 0.4f);

        Assert.False(run.Shows<HeroPopup>() || run.Shows<MasteryPopup>());
        run.AssertFree();
    }

    [Fact]
    public void The_pet_that_was_chosen_on_the_hero_screen_follows_him_afterwards()
    {
        using var run = new Playthrough(_ => { }, quest: null, _ => new SampleHero { Pet = PetType.Tiger, OtherPets = [PetType.Dragon] }.Apply());
        // Has to follow the construction of the run, which applies the sample hero. The same
        // object is compared by reference at the end.
        Pet dragon = PlayerState.Pets.Single(pet => pet.Type == PetType.Dragon);
        run.PressUntil(Key.H, run.Shows<HeroPopup>);
        run.Game.Run(seconds: 1);
        run.Game.Strike(Key.Digit2);
        run.Game.Run(seconds: 1);
        run.Game.Click(dragon.Name);
        run.PressUntil(Key.Enter, () => run.Hero.Pet == dragon);

        run.PressUntil(Key.T, () => !run.Shows<HeroPopup>());
        run.AssertFree();

        // Single also fails if the tiger is still walking about beside the dragon.
        Assert.Same(dragon, Assert.Single(run.Game.World.FindAll<PetController>()).Pet);
    }

    static void Finish(CharacterData hero, string quest)
    {
        // The quest has to be in the log before its entry can be marked; Single throws if it is
        // missing or there twice.
        hero.AddQuestToLog(QuestCollection.GetQuest<QuestRecord>(quest), true);
        hero.ActiveQuests.Single(entry => entry.id == quest).taskCompleted = true;
    }
}
