/*
 * Plays stories and quest checks in hand-made levels and looks at what the hero gets or sees
 * afterwards. Two tests use Tell, which puts a storyteller and five coins into one holder at
 * Ahead, so the coin count tells whether the story has let the hero through. The third puts a
 * check and a story into a holder in both orders.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Prototypes.Runs;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class StoryTests
{
    static readonly Vector3 Ahead = new(0, 0, 5);

    [Theory]
    [InlineData(Key.Enter, 5)]
    [InlineData(Key.Escape, 0)]
    public void What_stands_behind_a_choice_comes_only_after_a_yes_and_a_no_gets_its_reply(Key answer, int coins)
    {
        using var run = new Playthrough(level => Tell(level, Choice(), story => story.StoryNameOnNegativeResult = "Bram_Waiting"));

        run.Use(Ahead);
        Vector3 place = run.Avatar.Position;
        run.Answer<StoryPopup>(answer);

        // Yes gives five coins, a completed story and no popup; no gives nothing, but a popup is
        // still there with the reply.
        Assert.Equal((coins, coins > 0, coins == 0), (run.Stats.CoinsCollected, run.Hero.HasCompletedStory(Choice()), run.Shows<StoryPopup>()));
        run.PressUntil(Key.Escape, () => !run.Shows<StoryPopup>());
        run.Game.Run(seconds: 1);
        Assert.InRange(run.DistanceTo(place), 0, 0.3f);

        // Takes the first choice from the game data, so the test is not tied to one story's name.
        static string Choice() => StoryRecord.FromCSV().First(story => story.Type == StoryType.Choice).Name;
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, 5)]
    public void A_guard_who_wants_three_things_says_so_until_the_hero_has_them(int things, int coins)
    {
        using var run = new Playthrough(level =>
        {
            Tell(level, "Check_Invitation_3");
            // The papers lie where the hero starts, so he has them before he reaches the guard.
            // Two are one short of the three he wants.
            for (int i = 0; i < things; i++)
                level.Place(ItemEncounter.TemplateFor("paper"), Vector3.Zero, 1, item => item.FromSpec(new("Invitation")));
        });

        run.Use(Ahead);

        Assert.Equal((coins, coins == 0), (run.Stats.CoinsCollected, run.Shows<StoryPopup>()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_check_that_the_hero_fails_hides_only_the_bubble_behind_it(bool isCheckFirst)
    {
        using var run = new Playthrough(level => level.Contain("Hermit", Ahead, 2, holder =>
        {
            // The order of the children decides: a failed check hides the story in the later child
            // and leaves one in an earlier child alone.
            SceneObject first = holder.Child("First"), second = holder.Child("Second");
            (isCheckFirst ? first : second).Add<QuestCheckEncounter>().QuestName = TownTests.Quest;
            (isCheckFirst ? second : first).Create(StoryEncounter.TemplateFor("person_wick")).FromSpec(new("Event_Cat"));
        }));

        Assert.Equal(!isCheckFirst, run.Shows<StoryBubble>());
    }

    /// <summary>A story with five coins behind it.</summary>
    static void Tell(HandMadeLevel level, string name, Action<StoryEncounter>? configure = null) => level.Contain("Teller", Ahead, 2, holder =>
    {
        holder.Create(StoryEncounter.TemplateFor("person_wick"), default, configure).FromSpec(new(name));
        // Equal bounds take chance out of the amount.
        holder.Create(ResourceEncounter.TemplateFor("pile_small")).FromSpec(new(MinCoin: 5, MaxCoin: 5));
    });
}
