/*
 * Exercises the hero's movement, attacks, equipment, spells and invisibility in the running hall.
 * Orders are given directly, then frames are run and his position, animator and scene objects are
 * compared with what should have come of them. Two kinds of movement matter: steering and
 * destinations work while he is free, timed moves while he is kinematic. Several tests cut one
 * action short with another, since flags such as the attack in progress must not be left standing.
 */
using Vantor.Combat.Masteries;
using Vantor.GameData;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Triggers;
using Vantor.Hero.Items;
using Vantor.Prototypes.Avatars;

namespace Vantor.Tests.Gameplay.Avatars;

public class PlayerControllerTests : HallTest
{
    static readonly Vector3[] ThreeTargets = [new(3, 1, 0), new(3, 1, 2), new(3, 1, 4)];

    Animator Animator => Hero.Visual.Animator;

    [Fact]
    public void He_sprints_to_a_destination_and_stands_again()
    {
        Hero.SetDestination(new(8, 0, -5));
        Game.Run(seconds: 0.6f);
        Assert.Equal((true, "Sprint"), (Hero.IsMoving, Animator.Clip.Name));

        // The way is √89, about 9.4 units, which takes 1.18 seconds at speed 8, so the limits
        // leave room for the sprint but not for a detour.
        Game.RunUntil(() => Hero.IsDestinationReached, atMost: 1.2f);
        Game.Run(seconds: 0.1f);

        AssertNear(new(8, 0, -5), Hero.Position);
        Assert.Equal((false, "Idle"), (Hero.IsMoving, Animator.Clip.Name));
    }

    [Fact]
    public void Steering_acts_in_the_same_frame_and_zero_stops_him_dead()
    {
        Hero.SetVelocity(Vector3.UnitX);
        Game.RunFrame();
        // A direction of length one means full speed, 8 units a second, and already counts in the
        // frame after it is set.
        AssertNear(new(8 * Game.Step, 0, 0), Hero.Position, 0.001f);

        Hero.SetVelocity(Vector3.Zero);
        Game.Run(seconds: 0.5f);
        // Half a second later he hasn't slid any further.
        AssertNear(new(8 * Game.Step, 0, 0), Hero.Position, 0.001f);
    }

    [Fact]
    public void A_timed_move_waits_for_him_to_be_kinematic_and_cancelling_ends_it_quietly()
    {
        using var cancel = new CancellationTokenSource();
        Task move = Hero.MoveToPositionAsync(new(4, 0, 0), duration: 2, cancel.Token);
        // He isn't kinematic yet, so the move must wait, and this second must not be taken off its
        // duration.
        Game.Run(seconds: 1);
        Assert.Equal(Vector3.Zero, Hero.Position);

        Hero.IsKinematic = true;
        Game.Run(seconds: 1);
        // One of two seconds has been moved, half of the way to 4, so he stays at 2. Cancelling
        // completes this task successfully instead of marking it cancelled, so whoever awaits it
        // gets no exception.
        cancel.Cancel();
        Game.Run(seconds: 1);

        Assert.True(move.IsCompletedSuccessfully);
        AssertNear(new(2, 0, 0), Hero.Position, 0.05f);
    }

    [Theory]
    [InlineData(false, 2.4f)]
    [InlineData(true, 6)]
    public void A_fight_never_leaves_him_behind_a_barrier_but_a_teleport_may(bool isTeleport, float standsAt)
    {
        // The barrier at 3 lies between his place at the origin and the end of the timed move at
        // 5.
        Hall.Scene.Child("Barrier", at: new(3, 0, 0)).Add<Body>(body => (body.IsSolid, body.Size) = (true, new(0.4f, 3, 20)));
        Hero.IsKinematic = true;
        Game.RunUntilDone(Hero.MoveToPositionAsync(new(5, 0, 0), duration: 0.1f, Token));
        if (isTeleport)
            Hero.SetPosition(new(6, 0, 0));

        // Giving up the kinematic state is what corrects him: carried past the barrier by a move,
        // he is set back to 2.4 on the near side. SetPosition makes the far side his rightful
        // place, so 6 stands.
        Hero.IsKinematic = false;

        AssertNear(new(standsAt, 0, 0), Hero.Position);
    }

    [Fact]
    public void A_bash_ends_a_metre_before_the_gate_and_hurts_if_it_must()
    {
        List<string> states = [];
        // Subscribed before the bash, so that its first state is recorded too.
        Animator.Entered += states.Add;
        Vector3? hitAt = null;

        Game.RunUntilDone(Hero.PlayBashAsync(Hall.Scene.Child("Gate", new(5, 0, 0)), new(-3, 0, 0), true, () => hitAt = Hero.Position, Token));
        // Gives the "Hit" state time to pass into "Locomotion", the last one expected.
        Game.Run(seconds: 1);

        AssertNear(new(4, 0, 0), hitAt!.Value);
        Assert.False(Hero.IsKinematic);
        Assert.Equal(["Bash", "Hit", "Locomotion"], states);
    }

    [Fact]
    public void A_cancelled_bash_lets_him_walk_again()
    {
        // The token is cancelled before the call. Unlike a timed move, the bash ends as cancelled,
        // and on this way out too it must leave him free to walk.
        Task bash = Hero.PlayBashAsync(Hall.Scene, Vector3.UnitX, takeDamage: false, onHit: null, new(canceled: true));

        Game.RunFrame();

        Assert.True(bash.IsCanceled);
        Assert.False(Hero.IsKinematic);
    }

    [Theory]
    [InlineData(ItemType.Sword, 0, 3, new[] { 0 })]
    [InlineData(ItemType.Staff, 4, 1, new[] { 0 })]
    [InlineData(ItemType.Bow, 4, 3, new[] { 0, 1, 2 })]
    [InlineData(ItemType.Bow, 4, 2, new[] { 0, 1 })]
    public void Each_target_is_hit_once_before_the_next_attack_is_due(ItemType weapon, int masteryStep, int targets, int[] expected)
    {
        List<int> hits = [];
        Hero.SetWeapon(TrainingHall.Forge(weapon));

        // The callback receives the index of the target struck. The sword is offered three targets
        // but strikes the first, while the bow at this mastery step strikes all that it is given.
        Hero.Attack(ThreeTargets[..targets], weapon != ItemType.Sword, masteryStep, timeToNextAttack: 0.5f, hits.Add);
        Assert.True(Hero.IsAttackAnimationInProgress);
        // Slightly more than the 0.5 seconds to the next attack, by which time all hits must have
        // been reported.
        Game.Run(seconds: 0.6f);

        Assert.Equal(expected, hits);
        Assert.False(Hero.IsAttackAnimationInProgress);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    public void An_attack_that_is_cut_short_is_no_longer_waited_for(float afterSeconds)
    {
        // The callback fails the test if the blow lands. A wait of zero covers the attack that is
        // cut short before any frame has run.
        Hero.Attack(ThreeTargets, isProjectile: false, 0, timeToNextAttack: 2, _ => Assert.Fail("The blow was never struck."));
        Game.Run(afterSeconds);

        Game.RunUntilDone(Hero.CoEscape(Token));

        Assert.False(Hero.IsAttackAnimationInProgress);
    }

    [Fact]
    public void An_attack_that_follows_another_stays_in_progress_and_lands_though_he_is_hurt()
    {
        int hits = 0;
        Hero.Attack(ThreeTargets, isProjectile: false, 0, timeToNextAttack: 2, null);
        Game.Run(seconds: 0.1f);

        // Replaces an attack that is still running. The end of the first must not clear the
        // progress flag that now belongs to the second.
        Hero.Attack(ThreeTargets, isProjectile: false, 0, timeToNextAttack: 2, _ => hits++);
        Game.Run(seconds: 0.1f);
        Assert.True(Hero.IsAttackAnimationInProgress);
        // Being hurt has an animation of its own, which must not take the place of the blow: it
        // still lands, exactly once.
        Hero.AnimateHealth(5, isDamage: true);
        Game.Run(seconds: 1);

        Assert.Equal(1, hits);
    }

    [Fact]
    public void Only_idle_raises_a_dead_hero_and_nothing_ordered_meanwhile_follows()
    {
        Hero.Die();
        // Orders to the dead are dropped: no blow, no hurt animation, and no attack left in
        // progress that a caller would wait for.
        Hero.Attack(ThreeTargets, isProjectile: false, 0, timeToNextAttack: 1, _ => Assert.Fail("He is dead."));
        Hero.AnimateHealth(5, isDamage: true);
        Game.Run(seconds: 3);
        Assert.Equal(("Death", false), (Animator.State, Hero.IsAttackAnimationInProgress));

        Hero.Idle();
        Game.Run(seconds: 0.1f);

        Assert.Equal("Idle", Animator.Clip.Name);
    }

    [Fact]
    public void He_holds_one_thing_at_a_time_and_nothing_while_he_casts()
    {
        Hero.SetWeapon(TrainingHall.Forge(ItemType.Bow, Rarity.Legendary));
        Assert.Equal(["Weapon_Bow"], Held());
        Hero.SetFishingRod();
        Assert.Equal(["Weapon_Rod"], Held());
        Hero.SetWeapon(TrainingHall.Forge(ItemType.Sword));

        using var cancel = new CancellationTokenSource();
        // Dropped, not awaited, since the spell goes on until it is cancelled. His hands are empty
        // at once, before a frame has run.
        Hero.CoSpellEffect(null, Vector3.Zero, castingAnimation: true, size: 0, cancel.Token).Drop();
        Assert.Empty(Held());
        cancel.Cancel();
        // The sword comes back when the cancelled spell winds up, which takes a frame.
        Game.RunFrame();
        Assert.Equal(["Weapon_Sword"], Held());

        Hero.SetWeapon(null);
        Assert.Empty(Held());

        // Filters the parts that the figure shows at the moment of enumeration, so each call sees
        // the current state.
        IEnumerable<string> Held() => Hero.Visual.View.Parts!.Where(part => part.StartsWith("Weapon", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(9, true)]
    public void A_fireball_leaves_the_ground_burning_as_long_as_it_does_damage(int burn, bool burns)
    {
        // Burning is tied to damage over time: with 9 the ground still burns at 1.9 of the 2
        // seconds and is gone at 2.1, with 0 it never burns.
        Hero.CoSpellEffect(new FireballMastery(1, 10, burn, DotDuration: 2), Vector3.UnitX, castingAnimation: false, size: 4, Token).Drop();
        Assert.True(Shows("Fireball"));

        Game.Run(seconds: 1.9f);
        Assert.Equal(burns, Shows("Burning ground"));
        Game.Run(seconds: 0.2f);
        Assert.Empty(Hall.Scene.FindAll<Effect>());
    }

    [Fact]
    public void Invisibility_counts_down_unless_paused_and_warns_before_it_ends()
    {
        Hero.SetInvisibleRemainingTime(1);
        // Replaces the second set before instead of adding to it, and must not start another
        // effect beside the first.
        Hero.SetInvisibleRemainingTime(2.5f);
        Game.RunFrame();
        Assert.Single(Hall.Scene.FindAll<Effect>());
        Hero.IsInvisibilityTimerPaused = true;
        Game.Run(seconds: 5);
        // Five paused seconds change nothing: a frame less than 2.5 is rounded up to "3".
        Assert.Equal(("3", LayerNames.InvisiblePlayerCharacters), (Hero.Object.Find<Label>()!.Text, Hero.Visual.Layer));

        Hero.IsInvisibilityTimerPaused = false;
        // About 0.3 seconds are left now, so the label reads "1" and the warning already shows;
        // the next 0.4 seconds run past the end.
        Game.Run(seconds: 2.2f);
        Assert.Equal(("1", true), (Hero.Object.Find<Label>()!.Text, Shows("Reappear")));
        Game.Run(seconds: 0.4f);

        Assert.Equal((false, null, LayerNames.PlayerCharacters), (Hero.IsInvisible, Hero.Object.Find<Label>(), Hero.Visual.Layer));
    }

    [Fact]
    public void A_prop_in_his_way_is_told_how_fast_he_came()
    {
        // The bodies aren't solid, so he runs through the urn instead of being stopped by it.
        SceneObject urn = Hall.Scene.AddModel("urn", new(3, 0, 0)).AddBodies(areSolid: false);
        Witness witness = urn.Add<Witness>();

        Steer(Vector3.UnitX, seconds: 1);

        // Passing through makes one report, not one for each frame of contact, and it carries his
        // speed of 8.
        Assert.Equal(8, Assert.Single(witness.Forces), 0.01f);
    }

    [Fact]
    public void Walking_with_a_pet_makes_no_garbage()
    {
        Hall.AddPet(PetType.Tiger, new(-1, 0, 0));
        // A first walk gets allocations that happen once out of the way, so that the measured walk
        // shows what continuous movement costs.
        Steer(new(0.5f, 0, 0), seconds: 2);

        Assert.InRange(Garbage.BytesOf(() => Steer(new(-0.5f, 0, -0.2f), seconds: 3)), 0, 4000);
    }

    sealed class Witness : Component, IPlayerTriggeredObject
    {
        public List<float> Forces { get; } = [];

        public void OnPlayerInteract(Vector3 source, Vector3 direction, float force) => Forces.Add(force);
    }
}
