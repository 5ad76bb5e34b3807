/*
 * Each test furnishes a small level, provokes one mishap (a failing encounter, a click across a
 * wall, a hammered key or a crate broken beside a wall) and checks that the run carries on
 * properly. CollapsingStall is the encounter that fails on purpose.
 */
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Triggers;
using Vantor.Interface.Dungeon.Dialogs;

namespace Vantor.Tests.Gameplay.Dungeon;

/// <summary>Slips of the hand, and of the content, that a run must forgive.</summary>
public sealed class MishapTests
{
    [Fact]
    public void An_encounter_that_fails_is_left_alone_until_the_hero_comes_again()
    {
        Vector3 place = new(0, 0, 6);
        using var run = new Playthrough(level => level.Contain("Stall", place, 2, holder => holder.Add<CollapsingStall>()));
        // The beginning of the message that CollapsingStall throws, so that this expected error
        // does not fail the run.
        run.Game.Tolerated = ["The stall collapses"];
        CollapsingStall stall = run.The<CollapsingStall>();

        run.WalkTo(place, until: () => stall.Visits > 0);
        // The hero stays within the range for ten seconds, and that must not count as a second
        // visit.
        run.Game.Run(seconds: 10);
        Assert.Equal(1, stall.Visits);
        run.AssertFree();

        run.WalkTo(Vector3.Zero);
        run.WalkTo(place, until: () => stall.Visits > 1);
    }

    [Fact]
    public void A_click_across_a_wall_goes_the_long_way_round_also_through_the_fog()
    {
        using var run = new Playthrough(level =>
        {
            // This room shares the wall at x = 12.5 with the hall, and the doorway is at z = -10.
            // The target is 5 away in a straight line, but the way there leads some 20 down and 20
            // back up.
            level.AddRoom(3, -2, 3, 2);
            level.Stand("Doorway", new(12.5f, 0, -10), turn: 0);
        });
        run.WalkTo(new(10, 0, 10));

        run.ClickOn(new(15, 0, 10));
        run.Game.Run(seconds: 10);

        Assert.InRange(run.DistanceTo(new(15, 0, 10)), 0, 0.6f);
    }

    [Fact]
    public void A_spell_key_that_is_hammered_into_an_altar_chooses_no_blessing()
    {
        Vector3 place = new(0, 0, 6);
        using var run = new Playthrough(level =>
            level.Place(AltarEncounter.TemplateFor("altar"), place, 2, altar => altar.FromSpec(new(null, "Damage", "Health", 5, 5))));
        run.Avatar.SetDestination(place);

        // Strikes during the walk do not count; the loop ends after five that left the popup open.
        for (int strikesAtAltar = 0; strikesAtAltar < 5; strikesAtAltar += run.Shows<AltarPopup>() ? 1 : 0)
        {
            run.Game.Run(seconds: 0.2f);
            run.Game.Strike(Key.Digit1, isHasty: true);
        }
        Assert.Equal((true, 0), (run.Shows<AltarPopup>(), run.Stats.DamageBuff));

        // An ordinary press does choose, which shows that the key itself works here.
        run.Answer<AltarPopup>(Key.Digit1);
        Assert.Equal(5, run.Stats.DamageBuff);
    }

    [Fact]
    public void Splinters_stay_on_this_side_of_the_wall()
    {
        // The crate stands 1.2 before the wall at x = 12.5, and the click below lands behind that
        // wall.
        using var run = new Playthrough(level => level.Scene.Create(BreakableDecoration.TemplateFor("crate"), new(11.3f, 0, 0)));
        run.WalkTo(new(7, 0, 0));

        run.ClickOn(new(14, 0, 0));
        run.Game.Run(seconds: 2);

        SceneObject crate = run.The<BreakableDecoration>().Object;
        // The lower bound proves that a piece flew on past the crate's place at 11.3, the upper
        // one that none reached the wall.
        Assert.InRange(crate.FindAll<ModelView>().Max(piece => piece.Position.X), 11.4f, 12.2f);
    }

    sealed class CollapsingStall : ShopCounter
    {
        public int Visits { get; private set; }

        /// <summary>
        /// The method is not async, so the exception reaches the caller directly and not through a
        /// task. Building the message is what counts the visit.
        /// </summary>
        public override Task ResolveAsync(Vantor.Hero.CharacterData hero, CancellationToken token) =>
            throw new InvalidOperationException($"The stall collapses at visit {++Visits}.");
    }
}
