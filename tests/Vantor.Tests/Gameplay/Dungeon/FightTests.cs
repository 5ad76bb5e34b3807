/*
 * Checks fights, retreats, spells and death in small levels that mostly hold one group of enemies.
 * Against builds such a level, Teach gives the hero spells, and StandBefore, StartFight, Retreat
 * and Die bring him into the wanted situation. IsDungeonEscapeAllowed on the hud serves throughout
 * as the sign that no fight is going on. Many tests place the hero directly, press keys between
 * frames and then run the game for a while, so the order of these steps is what they test. Debug
 * options are set after the Playthrough has been created and before the fight.
 */
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Prototypes.Runs;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class FightTests
{
    const string Weak = "skeleton_01";
    /// <summary>
    /// Radius within which most of the groups here notice the hero. The positions below are
    /// computed from it, as are the distances expected after a retreat.
    /// </summary>
    const float Range = 3;

    static readonly Vector3 Ahead = new(0, 0, 7);

    [Fact]
    public void The_last_enemy_opens_the_portal()
    {
        using var run = new Playthrough(
            level =>
            {
                level.Contain("Guard", Ahead, Range, holder => HandMadeLevel.AddEnemies(holder, Weak));
                level.PlaceExit(new(-8, 0, -8), "KillMoreEnemies");
            },
            quest: "Quest_Nettie_010");
        // Takes the risk of dying out of the test, which is about the portal.
        SimulationDebugOptions.Instance.HasInfiniteHealth = true;
        Assert.False(run.The<DungeonExitEncounter>().IsAvailable);

        StartFight(run, Ahead);
        run.Game.RunUntil(() => run.Hud.IsDungeonEscapeAllowed, atMost: 120);

        Assert.True(run.Stats.TaskCompleted && run.The<DungeonExitEncounter>().IsAvailable);
        run.AssertFree();
    }

    /// <summary>
    /// The wall and corner cases put the hero 2.9 and about 2.7 from the enemy, inside the range of
    /// 3, where the straight way back is blocked. In the open he starts 7 away and walks up.
    /// </summary>
    [Theory]
    [InlineData(0, 7, 0, 0)]        // in the open
    [InlineData(0, 9, 0, 11.9f)]    // with the back to a wall
    [InlineData(9.5f, 9.5f, 11.4f, 11.4f)]   // in a corner
    public void A_retreat_ends_on_the_ground_outside_the_range(float foeX, float foeZ, float heroX, float heroZ)
    {
        Vector3 foe = new(foeX, 0, foeZ);
        using Playthrough run = Against(Weak, foe);
        SimulationDebugOptions.Instance.HasInfiniteHealth = true;
        run.Avatar.SetPosition(new(heroX, 0, heroZ));

        StartFight(run, foe);
        run.Game.Run(seconds: 0.5f);
        run.Game.Strike(Key.R);
        run.Game.RunUntil(() => run.Stats.EscapeCountDuringLevel == 1);
        // Three more seconds give a fight the chance to start again if the hero was put down too
        // close.
        run.Game.Run(seconds: 3);

        Assert.True(run.Hud.IsDungeonEscapeAllowed, "The fight has started again.");
        // From 3 to 9 away: outside the range, but not thrown across the level.
        Assert.InRange(run.DistanceTo(foe), Range, 3 * Range);
        // The tolerance of 0.01 means that he stands on the walkable ground itself and not just
        // near it.
        Assert.NotNull(run.The<Ground>().Mesh.FindNearest(run.Avatar.Position, within: 0.01f));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_invisible_hero_walks_through_enemies_whatever_they_guard(bool guardCoins)
    {
        using var run = new Playthrough(
            level => level.Contain("Guard", Ahead, Range, holder =>
            {
                HandMadeLevel.AddEnemies(holder, Weak);
                if (guardCoins)
                    holder.Create(ResourceEncounter.TemplateFor("pile_big")).FromSpec(new(MinCoin: 5, MaxCoin: 5));
            }),
            prepare: hero => Teach(hero, MasteryType.Invisibility));
        run.Hero.AddMana(1000);
        run.PressUntil(Key.Digit4, () => run.Avatar.IsInvisible);
        // Replaces the spell's own duration, so that the walk past the group can't outlast it.
        run.Avatar.SetInvisibleRemainingTime(60);

        run.WalkTo(new(1.5f, 0, 11));

        // No coins may be collected in passing, even where the group guards some, and the spell
        // must have been counted once.
        Assert.Equal((0, 1), (run.Stats.CoinsCollected, run.Stats.GetSucceededCount(ProgressEvent.Invisibility)));
        Assert.True(run.Hud.IsDungeonEscapeAllowed);
    }

    [Fact]
    public void A_retreat_from_the_first_of_two_groups_leads_into_the_second()
    {
        // Both groups share one container and so one range, which is why leaving the first doesn't
        // lead out of danger.
        using var run = new Playthrough(level => level.Contain("Guards", Ahead, Range, holder =>
        {
            HandMadeLevel.AddEnemies(holder, Weak, Weak, Weak);
            HandMadeLevel.AddEnemies(holder, Weak, Weak, Weak);
        }));
        SimulationDebugOptions.Instance.HasInfiniteHealth = true;
        StartFight(run, Ahead);

        // After the first retreat the hero must be in a fight again half a second later, now with
        // the second group. Only the second retreat sets him free.
        for (int retreats = 1; retreats <= 2; retreats++)
        {
            run.Game.Run(seconds: 0.5f);
            Assert.False(run.Hud.IsDungeonEscapeAllowed);
            run.Game.Strike(Key.R);
            run.Game.RunUntil(() => run.Stats.EscapeCountDuringLevel == retreats);
        }
        run.Game.Run(seconds: 2);

        Assert.True(run.Hud.IsDungeonEscapeAllowed && run.DistanceTo(Ahead) > Range);
    }

    [Theory]
    [InlineData(-0.05f, true)]
    [InlineData(0.05f, false)]
    public void Spells_reach_a_little_further_than_a_group_sees(float beyondReach, bool isTarget)
    {
        using Playthrough run = Against(Weak, new(0, 0, 10));

        // Puts him just inside or just outside the reach of spells, which is the group's range
        // plus the tunable extra. At -0.05 he is that much nearer than the limit and has a target;
        // at 0.05 he has none.
        run.Avatar.SetPosition(new(0, 0, 10 - Range - Tweakable.Instance.SpellExtraRange - beyondReach));
        run.Game.Run(seconds: 0.1f);

        Assert.Equal(isTarget, run.Hud.SpellBook!.EnemyEncounterInRange != null);
    }

    /// <summary>
    /// The number of frames shifts the key press against the start of the fight. With 0 both fall
    /// between the same two frames. In each case the spell must be neither lost nor cast a second
    /// time by the fight.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_spell_pressed_as_the_fight_begins_is_cast_once(int framesBefore)
    {
        using var run = new Playthrough(
            level => level.Contain("Guard", Ahead, Range, holder => HandMadeLevel.AddEnemies(holder, Weak, Weak, Weak)),
            prepare: hero => Teach(hero, MasteryType.Fireball));
        run.Hero.AddMana(1000);
        StandBefore(run, Ahead);

        run.Game.Keyboard.Press(Key.Digit2, isSure: true);
        for (int i = 0; i < framesBefore; i++)
            run.Game.RunFrame();
        // Now 2.5 from the group, so inside its range of 3; before that he stood at 3.3.
        run.Avatar.SetPosition(Ahead - new Vector3(0, 0, Range - 0.5f));
        run.Game.Run(seconds: 3);

        Assert.Equal(1, run.Stats.GetSucceededCount(ProgressEvent.Fireball));
    }

    [Fact]
    public void Spells_thrown_quickly_at_one_group_are_each_cast_and_paid_for()
    {
        using Playthrough run = Against("ghoul_29", Ahead, hero => Teach(hero, MasteryType.Fireball, MasteryType.Lightning, MasteryType.Heal));
        int fireball = FireballRecord.MasteryFromCSV(1).ManaCost, lightning = LightningRecord.MasteryFromCSV(1).ManaCost;
        StandBefore(run, Ahead);
        // Adding the difference sets the mana to an exact amount, here enough for fireball and
        // lightning together and nothing more.
        run.Hero.AddMana(fireball + lightning - run.Hero.Mana);

        foreach (Key spell in (Key[])[Key.Digit2, Key.Digit1, Key.Digit3])
            run.Game.Strike(spell);
        run.Game.Run(seconds: 0.5f);

        ProgressEvent[] spells = [ProgressEvent.Fireball, ProgressEvent.Lightning, ProgressEvent.Heal];
        // The heal comes third and can't be paid any more. Both others count as cast outside a
        // fight, although they follow each other without a pause.
        Assert.Equal([1, 1, 0], spells.Select(run.Stats.GetSucceededCount));
        Assert.Equal((0, 2), (run.Hero.Mana, run.Stats.OutCombatSpellsUsed.Values.Sum()));
    }

    [Fact]
    public void Mana_among_the_spoils_readies_the_spells_also_beside_a_chest()
    {
        Vector3 beside = new(-8, 0, 0);
        using var run = new Playthrough(
            level =>
            {
                level.Contain("Guard", Ahead, Range, holder => HandMadeLevel.AddEnemies(holder, Weak));
                level.Place(ResourceEncounter.TemplateFor("chest", "Crypt"), beside - Vector3.UnitX, range: 2, chest => chest.FromSpec(new("Chest 1")));
            },
            prepare: hero => Teach(hero, MasteryType.Heal));
        SimulationDebugOptions.Instance.HasInfiniteHealth = true;
        // Empties the mana, so that the heal can't be ready before the spoils arrive.
        run.Hero.AddMana(-run.Hero.Mana);
        StartFight(run, Ahead);
        // Waits for the last enemy to fall, not for the end of the fight. The hero is moved to the
        // chest in between, so the mana arrives and the fight ends while he stands beside it.
        run.Game.RunUntil(() => run.Game.World.FindAll<EnemyController>().All(enemy => enemy.Health == 0), atMost: 120);

        run.Avatar.SetPosition(beside);
        run.Hero.AddMana(1000);
        run.Game.RunUntil(() => run.Hud.IsDungeonEscapeAllowed);
        run.Game.Run(seconds: 0.5f);

        // The chest's action and the heal must both be available; neither may keep the other from
        // becoming ready.
        Assert.True(run.Hud.ActionButton.IsActive);
        Assert.True(run.Hud.SpellBook!.Object.FindAll<RoundButton>().Single(spell => spell.Name == "Heal").IsReady);
    }

    [Fact]
    public void What_a_burnt_group_leaves_waits_for_the_end_of_the_fight_with_another()
    {
        using var run = new Playthrough(
            level => level.Contain("Guards", Ahead, Range, holder =>
            {
                HandMadeLevel.AddEnemies(holder, "ghoul_29");
                HandMadeLevel.AddEnemies(holder, "bat_05");
            }),
            prepare: hero => Teach(hero, MasteryType.Fireball, MasteryType.Fireball));
        SimulationDebugOptions.Instance.ForceAlwaysLoot = true;
        // The indices below rely on the groups being found in the order in which they were added:
        // first the ghoul, then the bat.
        EnemyEncounter[] groups = [.. run.Game.World.FindAll<EnemyEncounter>()];
        run.Hero.AddHealth(1000);
        run.Hero.AddMana(1000);
        StandBefore(run, Ahead);

        run.Game.Strike(Key.Digit2);
        run.Avatar.SetPosition(Ahead);
        // The bat is dead, but the ghoul's fight goes on. Until that ends, hero and fighter must
        // agree on health and mana, and no coins may be credited.
        run.Game.RunUntil(() => groups[1].Enemies[0].Health == 0);
        run.Game.Run(seconds: 0.5f);
        CombatEntity fighter = groups[0].OngoingCombat!.Hero;
        Assert.Equal((fighter.Health, fighter.Mana, 0), (run.Hero.Health, run.Hero.Mana, run.Stats.CoinsCollected));

        // A retreat ends the remaining fight too, and the coins held back must arrive within 0.1
        // seconds.
        run.Game.Strike(Key.R);
        run.Game.RunUntil(() => run.Stats.EscapeCountDuringLevel == 1);
        run.Game.Run(seconds: 0.1f);
        Assert.True(run.Stats.CoinsCollected > 0);
    }

    /// <summary>
    /// Covers the settings being requested in the same frame in which the hero enters the range,
    /// and one frame earlier.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_fight_waits_until_the_settings_are_closed(int framesBefore)
    {
        using Playthrough run = Against(Weak, Ahead);
        run.Game.Keyboard.Press(Key.Escape, isSure: true);
        for (int i = 0; i < framesBefore; i++)
            run.Game.RunFrame();
        run.Avatar.SetPosition(Ahead);
        run.Game.Run(seconds: 1);
        Assert.True(run.Hud.IsDungeonEscapeAllowed && run.Shows<SettingsPopup>());

        // The key is still held down from above and has to be let go before it can be pressed
        // again to close the settings.
        run.Game.Keyboard.Release(Key.Escape);
        run.PressUntil(Key.Escape, () => !run.Hud.IsDungeonEscapeAllowed);
    }

    [Fact]
    public void Of_two_spells_pressed_between_two_ticks_the_first_is_cast()
    {
        using Playthrough run = Against("ghoul_29", Ahead, hero => Teach(hero, MasteryType.Heal, MasteryType.Fireball));
        run.Hero.AddMana(1000);
        StartFight(run, Ahead);
        // The escape button becomes active only once the fight is really under way, which is later
        // than the moment when leaving the dungeon is forbidden.
        run.Game.RunUntil(() => run.Hud.EscapeButton.Object.IsActive);

        // No frame runs between the two presses, so the game sees both at once and has to keep
        // their order: the heal is cast and the fireball isn't.
        run.Game.Keyboard.Press(Key.Digit3, isSure: true);
        run.Game.Keyboard.Press(Key.Digit2, isSure: true);
        run.Game.Run(seconds: 0.5f);

        Assert.Equal((1, 0), (run.Stats.GetSucceededCount(ProgressEvent.Heal), run.Stats.GetSucceededCount(ProgressEvent.Fireball)));
    }

    [Fact]
    public void A_spell_pressed_during_the_push_after_a_retreat_is_not_cast_in_the_next_fight()
    {
        using Playthrough run = Against("ghoul_29", Ahead, hero => Teach(hero, MasteryType.Fireball));
        SimulationDebugOptions.Instance.HasInfiniteHealth = true;
        run.Hero.AddMana(1000);
        Retreat(run);

        run.Game.Strike(Key.Digit2);
        // The hero is kinematic while he is pushed back. Waiting for the end of it makes sure that
        // the key was struck during the push and that the next fight starts after it.
        run.Game.RunUntil(() => !run.Avatar.IsKinematic);
        run.Avatar.SetPosition(Ahead);
        run.Game.Run(seconds: 2);

        // The first value proves that a new fight is going on; without it, a count of 0 would say
        // nothing.
        Assert.Equal((false, 0), (run.Hud.IsDungeonEscapeAllowed, run.Stats.GetSucceededCount(ProgressEvent.Fireball)));
    }

    [Fact]
    public void A_spell_pressed_in_the_pause_after_a_win_is_dropped()
    {
        using Playthrough run = Against(Weak, Ahead, hero => Teach(hero, MasteryType.Heal));
        run.Hero.AddMana(1000);
        StartFight(run, Ahead);
        run.Game.RunUntil(() => run.Hud.EscapeButton.Object.IsActive);
        // The button disappears when the enemy is beaten, but the hero isn't free yet, as the
        // assertion after the strike confirms. The heal falls into this gap.
        run.Game.RunUntil(() => !run.Hud.EscapeButton.Object.IsActive, atMost: 60);

        run.Game.Strike(Key.Digit3);
        Assert.False(run.Hud.IsDungeonEscapeAllowed);
        run.Game.Run(seconds: 3);

        // After three seconds the pause is over, so a heal that had only been postponed would have
        // been counted.
        Assert.Equal(0, run.Stats.GetSucceededCount(ProgressEvent.Heal));
    }

    [Fact]
    public void The_gauges_show_what_the_hero_has_through_blows_and_loot()
    {
        using Playthrough run = Against(Weak, Ahead);
        SimulationDebugOptions.Instance.ForceAlwaysLoot = true;
        StartFight(run, Ahead);

        // The comparison is made after every one of 900 frames, so a gauge that lags behind by a
        // single frame fails.
        for (int frame = 0; frame < 15 * 60; frame++)
        {
            run.Game.RunFrame();
            Assert.Equal((run.Hero.Health, run.Hero.Mana), (run.Hud.Health, run.Hud.Mana));
        }

        // Makes sure that the loop has seen a blow and the end of the fight; otherwise the gauges
        // would have had nothing to follow.
        Assert.True(run.Hud.IsDungeonEscapeAllowed && run.Stats.LowestHealthDuringLevel < run.Stats.InitialHealth);
    }

    [Fact]
    public void After_a_retreat_the_survivors_walk_back_into_their_ring_and_round_the_furniture()
    {
        // Has the same extent as the body added below, 5 wide and 0.6 deep, and lies inside the
        // ring of radius 5 on the side from which the hero comes.
        Area table = new(new(-2.5f, 5), new(2.5f, 5.6f));
        // Infinite health and attacks without damage keep the whole group alive, so that each
        // guard has a post to return to.
        using var run = new Playthrough(level => level.Contain("Guards", Ahead, 5, holder => HandMadeLevel.AddEnemies(holder, Weak, Weak, Weak)));
        (SimulationDebugOptions.Instance.HasInfiniteHealth, SimulationDebugOptions.Instance.BasicAttackDamageModifier) =
            (true, AttackDamageModifier.Zero);
        (EnemyController Enemy, Vector3 Post)[] guards = [.. run.Game.World.FindAll<EnemyController>().Select(enemy => (enemy, enemy.Position))];

        Retreat(run);
        // They must have left their posts, or the walk back would prove nothing.
        Assert.All(guards, guard => Assert.True(Vector3.Distance(guard.Post, guard.Enemy.FigurePosition) > 0.5f));
        // The table is added after the retreat, when the guards are already away from their posts,
        // so their way back has to take account of something new.
        run.Game.Scenes.Current.Child("Table", at: table.Centre.Raised()).Add<Body>(body => (body.IsSolid, body.Size) = (true, new(5, 1, 0.6f)));
        for (int frame = 0; frame < 7 * 60; frame++)
        {
            run.Game.RunFrame();
            Assert.DoesNotContain(guards, guard => table.Contains(guard.Enemy.FigurePosition.Flat()));
        }

        // After 420 frames each guard is within 0.1 of the place where he stood before the fight.
        Assert.All(guards, guard => Assert.InRange(Vector3.Distance(guard.Post, guard.Enemy.FigurePosition), 0, 0.1f));
    }

    [Fact]
    public void A_map_that_is_closed_by_the_end_of_the_run_lets_invisibility_go_on()
    {
        using var run = new Playthrough(_ => { });
        run.Game.Run(seconds: 0.4f);
        run.Game.Keyboard.Press(Key.M, isSure: true);   // in the same frame as the settings

        run.Escape();
        // Shows that the map has opened and stopped the timer although the run is being left; the
        // end of the run must let it go on.
        Assert.True(run.Avatar.IsInvisibilityTimerPaused);
        run.Game.RunUntil(run.Shows<DungeonSummaryPopup>);
        run.Game.Run(seconds: 0.2f);

        Assert.False(run.Avatar.IsInvisibilityTimerPaused);
    }

    [Fact]
    public void Nothing_starts_below_the_open_map_and_invisibility_waits_for_it()
    {
        using Playthrough run = Against(Weak, new(0, 0, 5));
        // Two seconds of invisibility are enough to walk within 2 of the enemy unnoticed. The map
        // then stays open for five, so he is still invisible only if the timer stands still.
        run.Avatar.SetInvisibleRemainingTime(2);
        run.WalkTo(new(0, 0, 3));
        run.Game.Strike(Key.M);
        run.Game.Run(seconds: 5);
        Assert.True(run.Avatar.IsInvisible);

        // Ends the invisibility by hand. The hero now stands visibly within range, and the open
        // map alone holds back the fight, which starts when M closes it.
        run.Avatar.SetInvisibleRemainingTime(0);
        run.Game.Run(seconds: 1);
        Assert.True(run.Hud.IsDungeonEscapeAllowed, "A fight has started below the map.");
        run.PressUntil(Key.M, () => !run.Hud.IsDungeonEscapeAllowed);

        Assert.False(run.Avatar.IsInvisibilityTimerPaused);
    }

    [Fact]
    public void A_spell_needs_its_mana_and_an_attack_needs_a_target()
    {
        using var run = new Playthrough(_ => { }, prepare: hero => Teach(hero, MasteryType.Heal, MasteryType.Fireball));
        int cost = HealRecord.MasteryFromCSV(1).ManaCost;
        int health = run.Hero.Health;

        // The first cast has mana but no enemy, the second is one point short, and the third has
        // exactly the cost, which is taken down to 0.
        Assert.Equal(1000, CastWith(1000, Key.Digit2));
        Assert.Equal(cost - 1, CastWith(cost - 1, Key.Digit3));
        Assert.Equal(health, run.Hero.Health);
        Assert.Equal(0, CastWith(cost, Key.Digit3));
        Assert.True(run.Hero.Health > health);

        // Sets the mana to the given amount, strikes the key and returns what is left, so an
        // unchanged number means that nothing was cast.
        int CastWith(int mana, Key spell)
        {
            run.Hero.AddMana(mana - run.Hero.Mana);
            run.Game.Strike(spell);
            run.Game.Run(seconds: 0.5f);
            return run.Hero.Mana;
        }
    }

    [Fact]
    public void A_fight_that_a_spell_has_started_ends_with_the_run()
    {
        using Playthrough run = Against(Weak, Ahead, hero => Teach(hero, MasteryType.Fireball));
        SimulationDebugOptions.Instance.ForceAlwaysLoot = true;
        run.Hero.AddMana(1000);
        // At 4 from the enemy he is outside its range but within reach of spells, so the fireball
        // starts the fight and not his approach.
        run.WalkTo(new(0, 0, 3));
        run.PressUntil(Key.Digit2, () => run.Stats.OutCombatSpellsUsed.Count > 0);

        run.Escape();
        run.Game.RunUntil(run.Shows<DungeonSummaryPopup>);
        // The enemy's health is noted on the summary. If the fight went on behind it, ten seconds
        // would be enough to change the value.
        int health = run.The<EnemyController>().Health;
        run.Game.Run(seconds: 10);

        Assert.Equal(health, run.The<EnemyController>().Health);
    }

    [Fact]
    public void A_revived_hero_stands_up_outside_the_range_with_his_hud()
    {
        using Playthrough run = Against(Weak, Ahead, hero => hero.AddReviveTokens(1, "Test"));
        (int tokens, int health) = (run.Hero.ReviveTokens, run.Hero.Health);
        // The overlay must hang in the same place of the hud again after the revival, whatever the
        // death scene does with it.
        SceneObject overlayHome = run.Hud.ScreenEffectOverlay.Object.Parent!;

        Die(run);
        run.Answer<QuestEndLosePopup>(Key.Enter);
        run.Game.Run(seconds: 2);

        Assert.Equal((tokens - 1, health, 1), (run.Hero.ReviveTokens, run.Hero.Health, run.Stats.ReviveTokensUsed));
        Assert.True(run.DistanceTo(Ahead) > Range);
        // The position and the numbers can be right while the figure still lies on the ground, so
        // the animators are checked as well.
        Assert.DoesNotContain(run.Avatar.Object.FindAll<Animator>(), animator => animator.State == "Death");
        Assert.Same(overlayHome, run.Hud.ScreenEffectOverlay.Object.Parent);
        run.AssertFree();
    }

    [Fact]
    public void Giving_up_loses_the_loot_and_leads_to_the_town()
    {
        using Playthrough run = Against(Weak, Ahead);
        int coins = run.Hero.Coins;
        // These coins go into the statistics of the run and not to the hero, so he must end with
        // exactly what he brought.
        run.Stats.AddCoins(50);
        // Removes all revive tokens, so that the hero has none to pay for a revival.
        run.Hero.AddReviveTokens(-run.Hero.ReviveTokens, "Test");

        Die(run);
        run.Answer<QuestEndLosePopup>(Key.Escape);
        run.PressUntil(Key.Space, () => run.IsInTown);

        Assert.Equal(coins, run.Hero.Coins);
        Assert.Null(run.Hero.CurrentDungeonQuest);
    }

    static Playthrough Against(string enemy, Vector3 at, Action<CharacterData>? prepare = null) =>
        new(level => level.Contain("Guard", at, Range, holder => HandMadeLevel.AddEnemies(holder, enemy)), prepare: prepare);

    /// <summary>
    /// Each mention adds one level, so naming the same spell twice teaches it at level 2.
    /// </summary>
    static void Teach(CharacterData hero, params MasteryType[] spells) => Array.ForEach(spells, spell => hero.AddMasteryLevel(spell, 1));

    /// <summary>Out of a group's range, but near enough for spells.</summary>
    static void StandBefore(Playthrough run, Vector3 group)
    {
        // At 3.3 he is just beyond the range of 3. The short run afterwards lets the game take
        // note of the new place.
        run.Avatar.SetPosition(group - new Vector3(0, 0, Range + 0.3f));
        run.Game.Run(seconds: 0.2f);
    }

    static void StartFight(Playthrough run, Vector3 at)
    {
        run.Game.RunFrame();
        // The walk is cut short as soon as leaving is no longer allowed, so the hero usually
        // doesn't reach the given point.
        run.WalkTo(at, () => !run.Hud.IsDungeonEscapeAllowed);
    }

    /// <summary>
    /// Returns as soon as the escape has been counted, when the hero may still be on his way back.
    /// Callers that need him to stand must wait for it.
    /// </summary>
    static void Retreat(Playthrough run)
    {
        StartFight(run, Ahead);
        run.Game.Run(seconds: 1);
        run.Game.Strike(Key.R);
        run.Game.RunUntil(() => run.Stats.EscapeCountDuringLevel == 1);
    }

    static void Die(Playthrough run)
    {
        // Brings the health down to 1, so that a single blow is enough.
        run.Hero.AddHealth(1 - run.Hero.Health);
        StartFight(run, Ahead);
        run.Game.RunUntil(run.Shows<QuestEndLosePopup>);
        // The hud is hidden while the popup is open, which gives the revival test its starting
        // point: there it has to come back.
        Assert.False(run.Hud.Object.IsActive);
    }
}
