/*
 * Tests how a pet and a running fight affect each other, through key taps in a Bout and the
 * health, bonus and statistics that result. Most tests engage, let a frame pass, tap SendPet and
 * compare values from before and after. The same key sends the tiger out and calls it back, so the
 * number of taps matters. Rules is the one shared SimulationDebugOptions instance, set after the
 * Bout is built and often changed in mid-fight to hold a fight open or to let it end.
 */
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.Combat.Pets;
using Vantor.GameData;
using Vantor.Gameplay.Fights;
using Vantor.Prototypes;
using static Vantor.Gameplay.Fights.EnemyEncounter.Result;

namespace Vantor.Tests.Combat;

public class PetInFightTests
{
    static readonly SampleHero WithTiger = new() { Level = 9, Masteries = 1, Pet = PetType.Tiger };

    static SimulationDebugOptions Rules => SimulationDebugOptions.Instance;

    [Fact]
    public void The_tiger_takes_the_blows_until_it_is_called_back()
    {
        using var bout = new Bout(WithTiger, "ghoul_29");
        Rules.EnemyAttackDamageModifier = AttackDamageModifier.One;
        bout.Engage().Drop();
        SendTiger(bout);
        (int hero, int tiger) = (bout.Hero.Health, bout.Pet!.Health);

        bout.Game.Run(5);
        Assert.True(bout.Hero.Health == hero && bout.Pet.Health < tiger);
        Assert.Equal(0, bout.Pet.AttackSpeedBonusPercents);

        bout.Tap(Bout.SendPet);
        // Read again after the tap, because the tiger has lost health in the five seconds before.
        tiger = bout.Pet.Health;
        bout.Game.Run(5);
        Assert.True(bout.Hero.Health < hero && bout.Pet.Health == tiger);
        Assert.NotEqual(0, bout.Pet.AttackSpeedBonusPercents);
    }

    [Fact]
    public void Arrows_still_in_the_air_when_the_tiger_dies_are_shown_on_the_tiger_and_it_speeds_nobody_up_any_more()
    {
        using var bout = new Bout(WithTiger, [.. Enumerable.Repeat("bone_archer_29", 6)]);
        // Keeps the tiger alive until the archers are shooting. The rule is lifted only until it
        // dies and then set again, so that the hero outlasts the frames that follow.
        Rules.HasInfiniteHealth = true;
        bout.Engage().Drop();
        SendTiger(bout);
        bout.Game.Run(1);
        Rules.HasInfiniteHealth = false;
        bool heroWasStruck = false;

        bout.Game.RunUntil(() => bout.Pet!.Health == 0);
        Rules.HasInfiniteHealth = true;
        for (int frame = 0; frame < 60; frame++)
        {
            bout.Game.RunFrame();
            // Looks after every frame, since a flash that came and went would be missed by one
            // look at the end.
            heroWasStruck |= bout.Avatar.Object.FindAll<ModelView>().Any(view => view.Model == "hit_flash");
        }

        Assert.False(heroWasStruck);
        Assert.Equal(0, bout.Hero.CurrentDungeonStats.CurrentPetHealth);
        Assert.False(new Party(bout.Hero, bout.Avatar, bout.Pet, bout.UI, null!).IsPetAlive);
    }

    [Fact]
    public void A_tiger_that_fights_on_for_a_fallen_hero_takes_no_orders_and_wins_him_one_point_of_health()
    {
        using var bout = new Bout(WithTiger with { Level = 29 }, "ghoul_09");
        (Rules.BasicAttackDamageModifier, Rules.HasInfiniteHealth) = (AttackDamageModifier.Zero, true);
        Task<EnemyEncounter.Result> fight = bout.Engage();
        SendTiger(bout);
        // Strikes the hero inside the running simulation, because the rules set above keep
        // ordinary blows from felling him.
        bout.Encounter.OngoingCombat!.Hero.Hurt(5000, HealthChangeSource.LightningWeaponDamage);
        (int mana, int ghoul) = (bout.Hero.Mana, bout.Enemies[0].Health);

        foreach (Key key in (Key[])[Bout.Fireball, Bout.Lightning, Bout.Invisibility, Bout.SendPet, Bout.Retreat])
            bout.Tap(key);
        bout.Game.Run(3);
        // Retreat and Invisibility must not have finished the fight, no spell may have cost mana,
        // and the ghoul must be unhurt since the damage is still zero.
        Assert.Equal((false, mana, ghoul), (fight.IsCompleted, bout.Hero.Mana, bout.Enemies[0].Health));

        Rules.BasicAttackDamageModifier = AttackDamageModifier.Max;
        Assert.Equal(PlayerWon, bout.Game.RunUntilDone(fight));
        // He fell in the simulation, but the tiger's victory leaves him at least one point.
        Assert.True(bout.Hero.Health >= 1);
    }

    [Fact]
    public void A_tiger_that_lands_after_the_hero_has_left_comes_home()
    {
        using var bout = new Bout(WithTiger, "ghoul_09");
        Rules.HasInfiniteMana = true;
        // The burn lasts 20 seconds and so outlasts the time run before the last fight, about 0.3
        // + 1.5 + 5 = 6.8 seconds.
        bout.CastFromAfar(new FireballMastery(1, 1, DotDamage: 1, DotDuration: 20)).Drop();
        bout.Game.Run(0.3f);
        Task fight = bout.Engage();
        bout.Game.RunFrame();
        int tiger = bout.Pet!.Health;

        bout.Tap(Bout.SendPet);
        // Tapped straight after the leap was ordered, so the fight ends while the tiger is still
        // on its way.
        bout.Tap(Bout.Invisibility);
        Assert.True(fight.IsCompleted);
        bout.Game.Run(1.5f);
        int ghoul = bout.Enemies[0].Health;
        bout.Game.Run(5);

        Assert.Equal((tiger, ghoul), (bout.Pet.Health, bout.Enemies[0].Health));
        // The bonus is 0 while the tiger is out fighting, so another value shows that it is back
        // at the hero's side.
        Assert.NotEqual(0, bout.Pet.AttackSpeedBonusPercents);
        Assert.Equal(PlayerWon, bout.FightOut());
    }

    [Fact]
    public void A_tiger_that_is_healed_in_its_leap_fights_with_that_health_too()
    {
        using var bout = new Bout(WithTiger, "ghoul_29");
        (Rules.BasicAttackDamageModifier, Rules.EnemyAttackDamageModifier) = (AttackDamageModifier.Zero, AttackDamageModifier.One);
        bout.Pet!.Health = 1;
        bout.Engage().Drop();
        bout.Game.RunFrame();

        bout.Tap(Bout.SendPet);
        // No time is run between the two taps, so the heal comes before the tiger has landed.
        bout.Tap(Bout.Heal);
        Assert.True(bout.Pet.Health > 1);
        bout.Game.RunUntil(() => !bout.Pet.Object.IsActive, atMost: 300);

        // Had it landed with the old 1 point, the pet's own health and that of its fighter would
        // differ, and some would be left when it fell.
        Assert.Equal(0, bout.Pet.Health);
    }

    [Fact]
    public void A_phoenix_follows_on_after_a_spell_at_a_group_that_is_dead_already()
    {
        using var bout = new Bout(WithTiger with { Pet = PetType.Phoenix }, "skeleton_01");
        // The 5000 points kill the skeleton with the first cast, so the second finds a dead group.
        var lightning = new LightningMastery(1, Damage: 5000, ExtraLightningDamage: 1, [2]);
        bout.Hero.AddHealth(1 - bout.Hero.Health);
        bout.CastFromAfar(lightning).Drop();
        bout.Game.Run(0.5f);

        bout.CastFromAfar(lightning).Drop();
        // Four seconds reach past the extra strike, which is due 2 seconds after the cast.
        bout.Game.Run(4);

        Assert.False(bout.Pet!.IsKinematic);
    }

    [Fact]
    public void A_heal_reaches_a_resting_tiger_even_without_mana()
    {
        using var bout = new Bout(WithTiger, "ghoul_09");
        bout.Hero.AddMana(-bout.Hero.Mana);
        bout.Pet!.Health = 1;
        bout.Engage().Drop();
        bout.Game.RunFrame();

        bout.Tap(Bout.Heal);

        Assert.True(bout.Pet.Health > 1);
        // The health is also kept in the hero's dungeon statistics, and both places must hold the
        // same value.
        Assert.Equal(bout.Pet.Health, bout.Hero.CurrentDungeonStats.CurrentPetHealth);
    }

    [Fact]
    public void An_enemy_whom_lightning_and_the_dragon_kill_in_one_tick_drops_its_loot_once()
    {
        using var bout = new Bout(WithTiger with { Pet = PetType.Dragon }, "ghoul_09");
        Rules.ForceAlwaysLoot = true;
        // The first strike takes only 1 point and leaves the ghoul alive, so that the extra 5000
        // fall after the hero has joined.
        bout.CastFromAfar(new LightningMastery(1, Damage: 1, ExtraLightningDamage: 5000, [0.05f])).Drop();
        bout.Game.RunFrame();

        // A hero who joins has no cooldowns, so his dragon breathes in the very tick of the second strike.
        bout.Engage().Drop();
        bout.Game.Run(0.2f);

        // Hidden pickups are searched too, so a second heap of coins would be found even before it
        // is shown.
        Assert.Single(bout.Encounter.Object.FindAll<LootPickup>(hiddenToo: true), loot => loot.Object.Name == "coins");
    }

    [Fact]
    public void A_phoenix_dives_as_often_as_it_may_and_the_fight_goes_on_without_it()
    {
        using var bout = new Bout(WithTiger with { Pet = PetType.Phoenix }, "ghoul_29", "ghoul_29");
        (Rules.BasicAttackDamageModifier, Rules.HasInfiniteHealth) = (AttackDamageModifier.Zero, true);
        var dive = (PhoenixPetAction)bout.Hero.Pet!.Action;
        Task<EnemyEncounter.Result> fight = bout.Engage();

        // Taps once more than is allowed: with a cap of 2 there would be three taps, and the last
        // must do nothing. Each tap waits out the cooldown and half a second more, so only the cap
        // can refuse it.
        for (int tap = 0; tap <= dive.ActiveUsageCap; tap++)
        {
            bout.Game.Run(dive.ActiveCooldown + 0.5f);
            bout.Tap(Bout.SendPet);
        }

        // Basic attacks do no damage here, so all the health that is missing comes from the dives.
        Assert.All(bout.Enemies, enemy => Assert.Equal(dive.ActiveUsageCap * dive.ActiveDamage, enemy.Definition.HealthMax - enemy.Health));
        Assert.True(bout.Pet!.IsDestroyed);
        Rules.BasicAttackDamageModifier = AttackDamageModifier.Max;
        Assert.Equal(PlayerWon, bout.Game.RunUntilDone(fight));
    }

    static void SendTiger(Bout bout)
    {
        // The frame lets the fight take up the hero before the key is tapped, and the 0.7 seconds
        // give the leap time to end.
        bout.Game.RunFrame();
        bout.Tap(Bout.SendPet);
        bout.Game.Run(0.7f);
    }
}
