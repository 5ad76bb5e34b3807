/*
 * Pins down in which tick spells and pet orders take effect and how much they change. Watch notes
 * the tick of each health change, and the expected lists follow from ten ticks to a second. The
 * hero is Peaceful where his own blows would blur the result, and Plain where their timing is what
 * is tested. An order goes in with a single TryTick, and Run then lets its effects play out.
 */
using Vantor.Combat;
using Vantor.Combat.Events;
using Vantor.Combat.Masteries;
using Vantor.Combat.Pets;
using static Vantor.Tests.Combat.Fighters;

namespace Vantor.Tests.Combat;

public class SpellAndPetTests
{
    static readonly TigerPetAction Leap = new(50, 1, 1, 1, 1, 1);

    [Fact]
    public void A_burn_falls_in_whole_points_and_adds_up_exactly()
    {
        CombatEntity monster = Monster();
        Simulation fight = Fight(Player(Peaceful), monster);
        List<(int Tick, HealthChange Change)> changes = fight.Watch(monster);

        fight.TryTick(Cast(new FireballMastery(ManaCost: 1, Damage: 30, DotDamage: 10, DotDuration: 5)));
        fight.Run(60);

        // The hit takes 30 in tick 1, and then the burn takes ten single points within its 50
        // ticks: 1000 - 30 - 10 = 960.
        Assert.Equal([1, 5, 10, 15, 20, 24, 29, 34, 39, 43, 48], changes.Select(change => change.Tick));
        Assert.Equal(960, monster.Health);
    }

    [Fact]
    public void Lightning_strikes_the_last_healthier_enemy_and_its_echo_the_healthiest()
    {
        CombatEntity[] monsters = [Monster(x: 1, health: 100), Monster(x: 2, health: 300), Monster(x: 3, health: 200)];
        Simulation fight = Fight(Player(Peaceful), monsters);
        List<(int Tick, HealthChange Change)> echoes = fight.Watch(monsters[1]);

        fight.TryTick(Cast(new LightningMastery(1, Damage: 50, ExtraLightningDamage: 20, [0, 0.25f])));
        fight.Run(10);

        Assert.Equal([100, 280, 150], monsters.Select(monster => monster.Health));
        // The delay of 0.25 seconds is 2.5 ticks. The echo comes in tick 4, the first full tick
        // after that delay.
        Assert.Equal(4, Assert.Single(echoes).Tick);
    }

    [Fact]
    public void A_spell_costs_mana_and_weapon_time_and_is_refused_without_either()
    {
        CombatEntity hero = Player(mana: 5), monster = Monster();
        Simulation fight = Fight(hero, monster);
        List<(int Tick, HealthChange Change)> heals = fight.Watch(hero), blows = fight.Watch(monster);

        for (int tick = 0; tick < 40; tick++)
            fight.TryTick(Cast(new HealMastery(ManaCost: 2, HealAmount: 25)));

        // The spell is ordered in every tick, but its cooldown lets it through only in ticks 1 and
        // 12. The third heal is refused, because 1 mana is left and it costs 2.
        Assert.Equal([1, 12], heals.Select(heal => heal.Tick));
        Assert.Equal((1050, 1), (hero.Health, hero.Mana));
        // Each spell makes the weapon wait, so a hero who would strike in tick 1 first does so 11
        // ticks after his second heal.
        Assert.Equal(23, blows[0].Tick);
    }

    [Fact]
    public void The_tiger_shares_heals_but_no_other_spell()
    {
        CombatEntity tiger = Player(Peaceful with { HealingEffectPercentage = 2, SpellCooldown = 0 }), monster = Monster();
        Simulation fight = Fight(Player(Peaceful), monster);
        tiger.InitializeAttackCooldown(10);
        fight.AddPlayer(tiger, shouldResetEnemyTargets: false);

        fight.TryTick(Cast(new FireballMastery(1, 30, 0, 0)));
        fight.TryTick(Cast(new HealMastery(1, 25)));

        // The tiger's healing factor of 2 turns 25 points into 50. Had it cast the fireball as
        // well, the monster would have lost 60 and not 30.
        Assert.Equal((1050, 970), (tiger.Health, monster.Health));
    }

    [Fact]
    public void The_tiger_speeds_the_hero_up_only_while_it_is_at_his_side()
    {
        CombatEntity hero = Player(Plain with { PetAffix = new TigerPetAffix(100) });
        List<AttackReport> attacks = hero.WatchAttacks();
        List<PetAction?> orders = [];
        // Only notes the orders and adds no tiger to the fight, so the change of speed comes from
        // the orders alone.
        hero.OnSpawnPet = (action, _) => orders.Add(action);
        Simulation fight = Fight(hero, Monster());

        fight.Run(1);
        fight.TryTick(Send(Leap));
        fight.TryTick(Send(Leap));   // too soon
        fight.Run(5);
        fight.TryTick(Send(Leap));
        fight.Run(10);

        Assert.Equal([Leap, null], orders);
        // A bonus of 100 percent halves the 10 ticks between blows to 5. The blow after the leap
        // waits the full 10, and the one after the call back, noted as null, 5 again.
        Assert.Equal([5, 10, 5], attacks.Select(attack => attack.TimeToAttack));
    }

    [Fact]
    public void A_dragon_stuns_for_as_long_as_it_says()
    {
        CombatEntity hero = Player(Peaceful);
        Simulation fight = Fight(hero, Monster(spec: Plain));
        List<(int Tick, HealthChange Change)> blows = fight.Watch(hero);

        fight.TryTick(Send(new DragonPetAction(1, ActiveDuration: 2, ActiveCooldown: 5)));
        fight.Run(25);

        // The monster would strike in tick 1 but is held for 2 seconds, ticks 1 to 20. The next
        // blow would fall after the 26 ticks that are run.
        Assert.Equal(21, Assert.Single(blows).Tick);
    }

    [Theory]
    [InlineData(false, new[] { 21, 62 })]
    [InlineData(true, new int[0])]
    public void A_phoenix_heals_first_after_half_its_wait_and_never_after_its_last_dive(bool isLastUsage, int[] healTicks)
    {
        CombatEntity hero = Player(Peaceful with { PetAffix = new PhoenixPetAffix(5, 5, PassiveCooldown: 4) }), monster = Monster();
        Simulation fight = Fight(hero, monster);
        List<(int Tick, HealthChange Change)> heals = fight.Watch(hero);

        fight.TryTick(Send(new PhoenixPetAction(2, ActiveDamage: 40, ActiveCooldown: 1.5f), isLastUsage));
        fight.Run(70);

        // The wait is 40 ticks: the first heal comes after half of it, in tick 21, and the next 41
        // ticks later. The dive costs the monster 40 points in both cases.
        Assert.Equal(healTicks, heals.Select(heal => heal.Tick));
        Assert.Equal(960, monster.Health);
    }
}
