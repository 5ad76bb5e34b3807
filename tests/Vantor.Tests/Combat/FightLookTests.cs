/*
 * Plays out fights in a Bout and checks what is on screen: where the figures stand, when numbers
 * appear and which boxes overlap. A test builds its Bout, starts the fight through Spar, Engage,
 * CastFromAfar or FightOut, lets game time pass and then reads positions or boxes from the world.
 * The switches in SimulationDebugOptions.Instance are shared by whoever reads that instance, and
 * the tests set them only after the Bout exists. Time moves only through the Game's run methods,
 * so the seconds given there are part of what is tested.
 */
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Fights;
using Vantor.Gameplay.Models;
using Vantor.Hero.Items;
using Vantor.Interface.Widgets;
using Vantor.Prototypes;

namespace Vantor.Tests.Combat;

/// <summary>What keeps a fight readable on screen.</summary>
public class FightLookTests
{
    static readonly SampleHero Knight = new() { Level = 9, Masteries = 1 };
    static readonly string[] Swarm = [.. Enumerable.Repeat("bat_09", 6)];

    [Fact]
    public void A_swarm_rings_the_hero_and_leaves_the_view_of_him_free()
    {
        using var bout = new Bout(Knight, Swarm);

        Spar(bout, seconds: 5);

        // The direction on the ground from the hero to the camera: its forward vector turned
        // round, flattened to Y = 0 and brought to length 1.
        Vector3 hero = bout.Avatar.Position, towardsCamera = Vector3.Normalize(-bout.Game.Camera!.Object.Forward with { Y = 0 });
        Vector3[] figures = [.. bout.Enemies.Select(bat => bat.FigurePosition)];
        Assert.All(figures, figure => Assert.InRange(Vector3.Distance(figure, hero), 1.5f, 2.7f));
        // Each figure is compared with itself too, at distance 0, so exactly one match means that
        // no other stands closer than 1.1.
        Assert.All(figures, figure => Assert.Single(figures, other => Vector3.Distance(figure, other) < 1.1f));
        // The point two units from the hero towards the camera must have no figure within one
        // unit, or a bat would stand in front of him.
        Assert.All(figures, figure => Assert.True(Vector3.Distance(figure, hero + (towardsCamera * 2)) > 1));
    }

    [Fact]
    public void Figures_make_room_without_stepping_into_walls()
    {
        using var bout = new Bout(Knight, Swarm);
        Ground ground = bout.Game.World.Find<Ground>()!;
        // Leaves a corridor only 3 wide, too narrow for a full ring round the hero, and Build has
        // to follow for the new floor to count.
        ground.Floors = [new(new(-1.5f, -20), new(1.5f, 20))];
        ground.Build();

        Spar(bout, seconds: 5);

        Assert.All(bout.Enemies, bat => Assert.InRange(bat.FigurePosition.X, -1.5f, 1.5f));
    }

    [Fact]
    public void The_tiger_fights_beside_the_hero_and_is_back_in_its_own_place_afterwards()
    {
        using var bout = new Bout(Knight with { Pet = PetType.Tiger }, "skeleton_09", "skeleton_09");
        Task fight = Spar(bout, seconds: 3);

        bout.Tap(Bout.SendPet);
        bout.Game.Run(3);
        Assert.InRange(Vector3.Distance(bout.Pet!.Visual.Position, bout.Avatar.Position), 1.8f, 3.5f);

        // Spar has set the damage to zero, so the fight would not end until blows count again.
        SimulationDebugOptions.Instance.BasicAttackDamageModifier = AttackDamageModifier.Max;
        bout.Game.RunUntilDone(fight);
        bout.Game.Run(2);
        // Visual is what is drawn and may stand away from the pet's Position during a fight.
        // Afterwards the two must agree.
        Assert.InRange(Vector3.Distance(bout.Pet.Visual.Position, bout.Pet.Position), 0, 0.01f);
    }

    [Fact]
    public void Numbers_that_come_at_once_at_one_place_stand_apart()
    {
        using var bout = new Bout(Knight, "bat_09");

        for (int blow = 0; blow < 6; blow++)
            bout.Avatar.AnimateHealth(120 + blow, isDamage: true, fromBattle: true, Effects.HitFlash);
        bout.Game.Run(0.1f);
        Assert.Equal(6, bout.FloatingNumbers.Count());
        bout.Game.Run(0.2f);

        Box[] numbers = [.. bout.Game.World.FindAll<FlyingTextEffect>().ToList().Select(text => ((Element)text.Object).BoxOnScreen.Inside(4))];
        // A box overlaps itself, so one match each means that no two of the six numbers cover each
        // other.
        Assert.All(numbers, number => Assert.Single(numbers, other => number.Overlap(other).Size is { X: > 0, Y: > 0 }));
    }

    [Fact]
    public void A_spell_shows_its_number_within_a_tenth_of_a_second()
    {
        using var bout = new Bout(Knight, "ghoul_09");

        bout.CastFromAfar(new LightningMastery(ManaCost: 1, Damage: 77, 0, [])).Drop();
        // The tenth of a second is counted from the first Effect in the world, not from the cast.
        bout.Game.RunUntil(() => bout.Game.World.Find<Effect>() != null);
        bout.Game.Run(0.1f);

        Assert.Contains(77, bout.FloatingNumbers);
    }

    [Fact]
    public void The_mark_of_a_stun_comes_with_the_arrow_and_not_before_it()
    {
        using var bout = new Bout(Knight with { Weapon = ItemType.Bow }, "ghoul_09");
        SimulationDebugOptions.Instance.IsAttackStunEnabled = true;
        int full = bout.Enemies[0].Health;

        bout.Engage().Drop();
        // Stops in the first frame that shows the mark. Health still at its full value then would
        // mean that the mark came before the hit.
        bout.Game.RunUntil(() => bout.Enemies[0].Object.FindAll<ModelView>().Any(view => view.Model == "stun_mark"));

        Assert.True(bout.Enemies[0].Health < full);
    }

    [Fact]
    public void A_number_appears_clear_of_all_health_bars()
    {
        using var bout = new Bout(Knight, Swarm);
        bout.Game.Run(1);

        bout.CastFromAfar(new FireballMastery(ManaCost: 1, Damage: 2, 0, 0)).Drop();
        // The spell's damage of 2 is also the number to wait for, which tells it from other texts.
        bout.Game.RunUntil(() => bout.FloatingNumbers.Contains(2));
        bout.Game.Run(0.15f);

        Box[] bars = [.. bout.Game.World.FindAll<HealthBar>().ToList().Select(bar => bar.Sign.BoxOnScreen)];
        foreach (FlyingTextEffect text in bout.Game.World.FindAll<FlyingTextEffect>())
            Assert.DoesNotContain(bars, bar => ((Element)text.Object).BoxOnScreen.Inside(8).Overlap(bar).Size is { X: > 0, Y: > 0 });
    }

    [Fact]
    public void Nothing_that_rises_over_the_hero_covers_his_seconds_of_invisibility()
    {
        using var bout = new Bout(Knight, "bat_09");
        bout.Avatar.SetInvisibleRemainingTime(8);
        bout.Game.Run(0.5f);
        Element seconds = bout.Avatar.Object.FindAll<Label>().Single(label => label.Name == "Invisibility");

        bout.Avatar.AnimateMana(-3);
        bout.Avatar.AnimateAttackSpeedBuff(10);
        bout.Avatar.AnimateCoins(1250);
        // The texts move, so the overlap is checked after each of 60 frames and not only at the
        // end.
        for (int frame = 0; frame < 60; frame++)
        {
            bout.Game.RunFrame();
            Assert.All(bout.Game.World.FindAll<FlyingTextEffect>().ToList(), text =>
                Assert.False(((Element)text.Object).BoxOnScreen.Overlap(seconds.BoxOnScreen).Size is { X: > 0, Y: > 0 }));
        }
        // Without a number on screen the checks above would pass with nothing to compare.
        Assert.Contains(1250, bout.FloatingNumbers);
    }

    [Fact]
    public void A_spell_that_he_cannot_pay_for_says_so_once()
    {
        using var bout = new Bout(Knight, "ghoul_09");
        // Mana is emptied before the fight starts, so both taps on the heal find none.
        bout.Hero.AddMana(-bout.Hero.Mana);
        Spar(bout, seconds: 1);

        bout.Tap(Bout.Heal);
        bout.Tap(Bout.Heal);
        bout.Game.Run(0.5f);

        Assert.Single(bout.Game.World.FindAll<FlyingTextEffect>().ToList(), text => text.Object.Find<Label>()?.Text == "Not enough mana");
    }

    [Fact]
    public void A_fight_is_lost_only_when_the_last_blow_has_been_seen()
    {
        using var bout = new Bout(Knight, "ghoul_09");
        bout.Hero.AddHealth(1 - bout.Hero.Health);
        SimulationDebugOptions.Instance.BasicAttackDamageModifier = AttackDamageModifier.Zero;

        Assert.Equal(EnemyEncounter.Result.PlayerLost, bout.FightOut());
        bout.Game.RunFrame();

        // The hero had 1 point left, yet the number must show the size of the blow, at least
        // DamageMin, and not just the point he lost.
        Assert.Contains(bout.FloatingNumbers, number => number >= bout.Enemies[0].Definition.DamageMin);
    }

    /// <summary>Begins a fight in which nobody is hurt.</summary>
    static Task Spar(Bout bout, float seconds)
    {
        // Both switches stay on after the return. A test that wants the returned task to finish
        // must raise the damage first, as the one with the tiger does.
        SimulationDebugOptions rules = SimulationDebugOptions.Instance;
        (rules.BasicAttackDamageModifier, rules.HasInfiniteHealth) = (AttackDamageModifier.Zero, true);
        Task fight = bout.Engage();
        bout.Game.Run(seconds);
        return fight;
    }
}
