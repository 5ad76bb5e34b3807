/*
 * Plays whole encounters frame by frame and checks their results, deaths, loot, mana and reports.
 * A test builds a Bout, bends the rules if it needs to, starts the fight with Engage or FightOut,
 * and presses keys or casts from afar. Victory can be declared before the last animations are
 * over, which is why many tests run the game a little longer before they look. The rules are one
 * shared instance, and tests change them after their Bout has been created.
 */
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.GameData;
using Vantor.Gameplay.Fights;
using Vantor.Hero.Items;
using Vantor.Prototypes;
using Vantor.Tests.App;
using static Vantor.Gameplay.Fights.EnemyEncounter.Result;

namespace Vantor.Tests.Combat;

public class EncounterTests
{
    static readonly SampleHero Knight = new() { Level = 9, Masteries = 1 };
    /// <summary>
    /// Kills a weak enemy outright and costs exactly 1 mana, so a test can tell from the mana that
    /// it was paid for once.
    /// </summary>
    static readonly LightningMastery DeadlyBolt = new(ManaCost: 1, Damage: 5000, 0, []);

    static SimulationDebugOptions Rules => SimulationDebugOptions.Instance;

    [Theory]
    [InlineData(ItemType.Sword, "skeleton best_man ghoul crypt_king bat")]
    [InlineData(ItemType.Bow, "bone_archer cultist slime wolf bridesmaid")]
    [InlineData(ItemType.Staff, "goblin treant spider wisp briar_queen")]
    public void Every_kind_of_enemy_wakes_attacks_dies_once_and_is_buried(ItemType weapon, string kinds)
    {
        // Turns a name into the record id for level 9: "crypt_king" becomes "crypt_king_09".
        string[] ids = [.. kinds.Split(' ').Select(kind => $"{kind}_09")];
        using var bout = new Bout(Knight with { Weapon = weapon, Masteries = 5 }, areAsleep: true, ids);
        // Hits on the hero are cut to 1, so that he outlasts a group of five and all of them get
        // to attack.
        Rules.EnemyAttackDamageModifier = AttackDamageModifier.One;
        HashSet<string> attackers = [];
        // Has to be subscribed before the fight starts, or the first attacks would be missed.
        foreach (var enemy in bout.Enemies)
            enemy.Object.Find<Animator>()!.Passed += moment => NoteAttack(moment, enemy.Definition);

        Assert.Equal(PlayerWon, bout.FightOut());
        bout.Game.Run(5);

        Assert.Equal(kinds.Split(' ').Order(), attackers.Order());
        // Ignores the order of the deaths but not their number: an enemy that died twice, or not
        // at all, fails here.
        Assert.Equivalent(bout.Enemies.Select(enemy => enemy.Definition.Id), bout.Deaths.Select(enemy => enemy.Definition.Id), strict: true);
        Assert.All(bout.Enemies, enemy => Assert.False(enemy.Object.IsActive));
        Assert.False(bout.Avatar.IsKinematic || bout.UI.EscapeButton.Object.IsActive);

        void NoteAttack(string moment, EnemyRecord enemy)
        {
            // The moment that counts depends on the kind of attack: archers and casters pass
            // "Shoot", the others "Hit".
            if (moment == (enemy.IsProjectileAttack ? "Shoot" : "Hit"))
                attackers.Add(enemy.VisualAssetName);
        }
    }

    [Theory]
    [InlineData(ItemType.Sword)]
    [InlineData(ItemType.Bow)]
    public void Killing_blows_survive_frames_longer_than_an_attack(ItemType weapon)
    {
        using var bout = new Bout(Knight with { Weapon = weapon, Masteries = 5 }, "bat_01", "bat_01", "bat_01", "bat_01");
        // Dividing by the frame's length makes the scaled frame 4 seconds long whatever the step
        // is.
        Time.Scale = 4 / bout.Game.Step;   // four seconds in every frame

        Assert.Equal(PlayerWon, bout.FightOut());
        bout.Game.Run(5);

        Assert.Equal(4, bout.Deaths.Count);
    }

    [Fact]
    public void A_hero_who_falls_in_mid_swing_still_fells_his_enemy()
    {
        using var bout = new Bout(Knight, "bat_01", "ghoul_29");
        Rules.BasicAttackDamageModifier = AttackDamageModifier.Max;
        Task fight = bout.Engage();

        // Waits until the blow is decided and being swung, but has not landed yet.
        bout.Game.RunUntil(() => bout.Avatar.IsAttackAnimationInProgress);
        bout.Avatar.Die();
        // From here on the hero's new blows do nothing and the enemies' are deadly, so a death can
        // stem only from the swing already begun.
        Rules.BasicAttackDamageModifier = AttackDamageModifier.Zero;
        Rules.EnemyAttackDamageModifier = AttackDamageModifier.Max;
        bout.Game.RunUntilDone(fight);
        bout.Game.Run(2);

        Assert.Equal([bout.Enemies[0]], bout.Deaths);
    }

    [Fact]
    public void A_loss_leaves_the_group_standing_and_a_revived_hero_can_finish_it()
    {
        using var bout = new Bout(Knight, "ghoul_09");
        // Leaves the hero exactly 1 health, so the first hit that harms him decides the fight.
        bout.Hero.AddHealth(1 - bout.Hero.Health);

        Assert.Equal(PlayerLost, bout.FightOut());
        Assert.Empty(bout.Deaths);

        bout.Hero.AddHealth(500);
        Assert.Equal(PlayerWon, bout.FightOut());
    }

    [Fact]
    public void A_sleeper_killed_from_afar_is_neither_woken_nor_waited_for()
    {
        using var bout = new Bout(Knight, areAsleep: true, "bat_01", "bat_01");
        int mana = bout.Hero.Mana;
        bout.Game.RunUntilDone(bout.CastFromAfar(DeadlyBolt));
        bout.Game.Run(1);
        Assert.Equal(mana - 1, bout.Hero.Mana);

        Assert.Equal(PlayerWon, bout.FightOut());

        // The first bat died asleep and must never have spawned; the second was woken by the
        // fight.
        Assert.Equal([false, true], bout.Enemies.Select(enemy => enemy.Spawned));
    }

    [Fact]
    public void Loot_is_credited_once_and_flies_to_the_hero()
    {
        using var bout = new Bout(Knight, "bat_01");
        // Takes chance out of the drop, so there are coins to count.
        Rules.ForceAlwaysLoot = true;
        int wipeOuts = 0;
        bout.Encounter.OnEncounterResolvedWithoutPlayer = () => wipeOuts++;

        bout.Game.RunUntilDone(bout.CastFromAfar(DeadlyBolt));
        // Noted before any pickup is awaited: the coins are credited at the kill, and the flying
        // loot must not add them again.
        int coins = bout.Hero.CurrentDungeonStats.CoinsCollected;
        // Makes sure that a pickup was there at all; otherwise the final check for none would
        // prove nothing.
        bout.Game.RunUntil(() => bout.Encounter.Object.Find<LootPickup>() != null);
        Assert.Equal(PlayerWon, bout.FightOut());
        bout.Game.Run(5);

        Assert.True(coins > 0);
        Assert.Equal((1, coins), (wipeOuts, bout.Hero.CurrentDungeonStats.CoinsCollected));
        Assert.Empty(bout.Encounter.Object.FindAll<LootPickup>(hiddenToo: true));
    }

    [Fact]
    public void A_retreat_counts_down_and_a_second_press_calls_it_off()
    {
        using var bout = new Bout(Knight, "ghoul_09");
        Task<EnemyEncounter.Result> fight = bout.Engage();
        bout.Game.Run(1);

        bout.Tap(Bout.Retreat);
        Assert.Equal("Retreating in 2 seconds", bout.UI.EscapeLabel.Text);
        bout.Game.Run(1);
        Assert.Equal("Retreating in 1 second", bout.UI.EscapeLabel.Text);
        bout.Tap(Bout.Retreat);
        // Together with the time before it, this exceeds the 2 seconds of the countdown, so a
        // retreat that had not been called off would have ended the fight.
        bout.Game.Run(1.5f);
        Assert.False(fight.IsCompleted || bout.UI.EscapeLabel.IsActive);

        bout.Tap(Bout.Retreat);
        // The new countdown starts from the beginning: 0.12 + 1.7 = 1.82 seconds is still too
        // early, and the 0.3 allowed below carry it past 2.
        bout.Game.Run(1.7f);
        Assert.False(fight.IsCompleted);
        Assert.Equal(PlayerEscaped, bout.Game.RunUntilDone(fight, atMost: 0.3f));
    }

    /// <summary>
    /// The counts are even on purpose of the check: if each hasty press toggled the retreat, the
    /// last one would call it off and the hero would stay.
    /// </summary>
    [Theory]
    [InlineData(2, 0.1f)]
    [InlineData(2, 0.5f)]
    [InlineData(8, 0.5f)]
    public void Who_hammers_on_the_retreat_gets_away(int presses, float gap)
    {
        using var bout = new Bout(Knight, "ghoul_09");
        Task<EnemyEncounter.Result> fight = bout.Engage();
        bout.Game.Run(1);

        for (; presses > 0 && !fight.IsCompleted; presses--)
        {
            bout.Game.Strike(Bout.Retreat, isHasty: true);
            bout.Game.Run(gap);
        }

        Assert.Equal(PlayerEscaped, bout.Game.RunUntilDone(fight, atMost: 2));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Invisibility_ends_the_fight_if_the_hero_can_pay(bool hasMana)
    {
        using var bout = new Bout(Knight, "ghoul_09");
        if (!hasMana)
            bout.Hero.AddMana(-bout.Hero.Mana);
        int mana = bout.Hero.Mana;
        Task fight = bout.Engage();
        bout.Game.Run(0.5f);

        bout.Tap(Bout.Invisibility);

        // All three go together: with mana the fight ends, the hero vanishes and pays; without it
        // none of this happens.
        Assert.Equal((hasMana, hasMana, hasMana), (fight.IsCompleted, bout.Avatar.IsInvisible, bout.Hero.Mana < mana));
    }

    [Fact]
    public void Enemies_burn_on_without_the_hero_and_he_can_come_back()
    {
        using var bout = new Bout(Knight, "ghoul_09");
        int full = bout.Enemies[0].Health;
        Task burning = bout.CastFromAfar(new FireballMastery(1, Damage: 10, DotDamage: 100, DotDuration: 10));
        bout.Game.Run(5);
        // After 5 of 10 seconds half of the burn is done: 10 from the impact and about 50 from the
        // fire make 60, with room for one tick either way.
        Assert.InRange(full - bout.Enemies[0].Health, 55, 65);

        Assert.Equal(PlayerWon, bout.FightOut());

        // Starting a proper fight takes over from the one without the hero and cancels its task.
        Assert.True(burning.IsCanceled);
    }

    [Fact]
    public void A_fight_that_nobody_played_for_a_while_does_not_catch_up()
    {
        using var bout = new Bout(Knight, "ghoul_09");
        using var run = new CancellationTokenSource();
        bout.Engage(run.Token).Drop();
        bout.Game.Run(1);
        run.Cancel();
        // A minute passes with no fight running. If its ticks were made up for later, the ghoul
        // would be hit by all of them at once.
        bout.Game.Run(60);
        int health = bout.Enemies[0].Health;

        Task fight = bout.Engage();
        bout.Game.Run(1);

        // One second of ordinary fighting may cost the ghoul at most 30 percent of what it had.
        Assert.InRange(bout.Enemies[0].Health, health * 0.7, health);
        bout.Game.RunUntilDone(fight);
    }

    [Fact]
    public void No_tick_runs_while_the_game_is_paused()
    {
        using var bout = new Bout(Knight, "ghoul_09");
        bout.Engage().Drop();
        bout.Game.Run(3);
        (int, int) before = (bout.Hero.Health, bout.Enemies[0].Health);

        using (Time.Pause())
            bout.Game.Run(10);

        Assert.Equal(before, (bout.Hero.Health, bout.Enemies[0].Health));
    }

    [Fact]
    public void A_lost_fight_is_reported_with_its_own_figures_and_again_when_the_enemies_have_calmed_down()
    {
        using var bout = new Bout(Knight, "ghoul_29", "ghoul_29");
        var heard = Reports.FromNowOn();
        Task fight = bout.Engage();
        bout.Game.RunFrame();

        bout.Tap(Bout.Lightning);
        bout.Game.Step = 0.3f;   // so that the fight without the hero ends within the frame of his death
        bout.Game.RunUntilDone(fight);
        bout.Game.Run(3);

        string[] reports = [.. heard.Events.Where(sent => sent.Name == "EnemyEncounterResolved").Select(sent => sent.Properties)];
        // Worked out from the enemies' remaining health, independently of the report it is
        // compared with.
        int dealt = bout.Enemies.Sum(ghoul => ghoul.Definition.HealthMax - ghoul.Health);
        Assert.Equal(2, reports.Length);
        // The pattern fixes the order of the properties too. The space after the damage keeps 12
        // from matching 120.
        Assert.Matches($"enemy_0_Id=ghoul_29 enemy_0_Count=2 .*Result=Lost .*lightningUsed=1 .*actualDamageDealt={dealt} ", reports[0]);
        Assert.Contains("Result=Escaped", reports[1]);
    }
}
