/*
 * Checks the bare rules of Simulation tick by tick: who is struck, how far reach goes, and when a
 * fight is over. Most tests take their fighters from Fighters, where a blow is worth 10 points and
 * health starts at 1000, so the health left tells how many blows fell. Nothing is drawn, and a
 * headless game is opened only where a logger is needed.
 */
using CorvaneCore.FixedPoint;
using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.Combat.Replay;
using static Vantor.Tests.Combat.Fighters;

namespace Vantor.Tests.Combat;

public class SimulationTests
{
    [Fact]
    public void Two_fighters_can_kill_each_other_and_then_the_fight_is_over()
    {
        Simulation fight = Fight(Player(health: 10), Monster(health: 10, spec: Plain));

        Assert.True(fight.TryTick(TickArguments.None));
        // The second call finds the fight over, returns false and adds no tick, so one tick is
        // logged. The dead are missing from its end state.
        Assert.False(fight.TryTick(TickArguments.None));

        Assert.True(fight is { IsPlayerDead: true, IsAllMonstersDead: true, ElapsedTicks: 1 });
        Assert.Equal("Players: [], Monsters: []", Assert.Single(fight.StateCollector.Ticks).EndState.ToString());
    }

    [Fact]
    public void Of_equally_near_enemies_the_first_is_attacked()
    {
        CombatEntity[] monsters = [Monster(x: 3), Monster(x: 0, y: 2), Monster(x: -2)];

        // The distances are 3, 2 and 2, so the second monster is struck and the third, just as
        // near, is not.
        Fight(Player(), monsters).Run(1);

        Assert.Equal([1000, 990, 1000], monsters.Select(monster => monster.Health));
    }

    [Fact]
    public void A_taunting_newcomer_draws_the_blows_from_afar()
    {
        CombatEntity hero = Player(Peaceful), tiger = new(hero.Spec with { Position = new(9, 0), Taunting = true });
        Simulation fight = Fight(hero, Monster(spec: Plain));
        fight.Run(1);

        fight.AddPlayer(tiger, shouldResetEnemyTargets: true);
        fight.Run(20);

        // The hero took one blow in the first tick. After that both blows went to the tiger, 8
        // units from the monster and well inside its range of 20, though the hero stands nearer.
        Assert.Equal((990, 980), (hero.Health, tiger.Health));
    }

    [Theory]
    [InlineData(33, false)]
    [InlineData(34, true)]
    public void A_hair_beyond_reach_still_counts_as_reach(int beyond, bool walks)
    {
        CombatEntity hero = Player(Plain with { AttackRange = 1 }), monster = Monster();
        // Set in raw steps of the fixed-point type, because Monster takes floats. Up to 33 steps
        // beyond 1.5 the hero strikes from where he stands; at 34 he walks instead and deals no
        // damage.
        monster.Position = new((Fp32)1.5 + Fp32.FromRaw(beyond), 0);

        Fight(hero, monster).Run(1);

        Assert.Equal(walks, hero.Position.X > 0);
        Assert.Equal(walks ? 1000 : 990, monster.Health);
    }

    [Fact]
    public void A_logger_that_writes_no_traces_costs_the_ticks_nothing()
    {
        using var game = Game.Headless();
        // Each side loses about 10 of 1000 points a second, so both live through the 500 ticks and
        // neither measurement is cut short by the end of the fight.
        static long BytesWith(ILogger? logger) =>
            Garbage.BytesOf(() => new Simulation(10, [Player()], [Monster(spec: Plain)], false, new CorvaneRandomSpec(1), logger).Run(500));

        long without = BytesWith(null);

        Assert.InRange(BytesWith(LogManager.GetLogger("Fight")), 0, 1.2 * without);
    }

    [Fact]
    public void A_retreating_hero_takes_blows_and_deals_none()
    {
        CombatEntity hero = Player(), monster = Monster(spec: Plain);

        Fight(hero, monster).TryTick(new(IsEscaping: true, new FireballMastery(1, 50, 0, 0), null));

        // The hero would otherwise strike in this first tick, and the spell would cost 1 mana.
        // Neither happens, while the monster's blow takes 10.
        Assert.Equal((990, 10, 1000), (hero.Health, hero.Mana, monster.Health));
    }

    [Fact]
    public void A_spell_from_outside_burns_out_and_nobody_strikes_back()
    {
        CombatEntity hero = Player(), monster = Monster(spec: Plain);
        var fight = new Simulation(10, [hero], [monster], oneShotSpellMode: true, new CorvaneRandomSpec(1));

        fight.TryTick(Cast(new FireballMastery(1, 50, DotDamage: 20, DotDuration: 2)));
        fight.Run(100);

        // 50 at once and 20 from the burn leave 930. The burn of 2 seconds is 20 ticks, after
        // which further calls no longer count.
        Assert.Equal((1000, 930, 20), (hero.Health, monster.Health, fight.ElapsedTicks));
        Assert.Empty(fight.StateCollector.Ticks[0].EndState.Players);
    }
}
