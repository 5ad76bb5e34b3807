/*
 * Plays a small level with one group of skeletons and checks the strip of chips that counts them,
 * and the details popup that a chip opens. Chips and Counts read the strip afresh on each use, so
 * they follow the fight while the tests walk the hero about. The test framework creates a new
 * instance for each test, so every test has its own playthrough, which Dispose ends.
 */
using Vantor.GameData;
using Vantor.Gameplay;
using Vantor.Interface.Dungeon.Fight;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Widgets;
using Vantor.Prototypes;
using Vantor.Prototypes.Runs;
using Vantor.Tests.Gameplay.Dungeon;

namespace Vantor.Tests.Interface.Dungeon.Fight;

public sealed class EnemyInfoTests : IDisposable
{
    const string Weak = "skeleton_01", Stronger = "skeleton_03";

    readonly Playthrough _run = new(
        level => level.Contain("Guards", new(0, 0, 4), 3, holder =>
        {
            // The two calls together place two weak skeletons and one stronger one, which the
            // strip shows as "2x 1x".
            HandMadeLevel.AddEnemies(holder, Weak, Stronger);
            HandMadeLevel.AddEnemies(holder, Weak);
        }),
        prepare: _ => new SampleHero { Level = 12 }.Apply());

    HeadlessGame Game => _run.Game;
    IReadOnlyList<EnemyInfoButton> Chips => _run.Hud.EnemyInfo!.Object.FindAll<EnemyInfoButton>();
    string Counts => string.Join(' ', Chips.Select(chip => chip.Find<Badge>()!.Text));

    public void Dispose() => _run.Dispose();

    [Fact]
    public void The_strip_counts_each_kind_while_it_is_near_and_alive()
    {
        Game.Run(seconds: 0.5f);
        Assert.Equal("2x 1x", Counts);
        _run.WalkTo(new(0, 0, -4));
        Assert.Empty(Chips);

        // The walk stops as soon as escape is no longer allowed, which marks the start of the
        // fight. From then on a click on a chip must not open the details.
        _run.WalkTo(new(0, 0, 3), () => !_run.Hud.IsDungeonEscapeAllowed);
        Game.ClickAt(Chips[0].MiddleInWindow);
        Assert.False(_run.Shows<EnemyInfoPopup>());

        // Either kind may lose the first member: a weak one leaves "1x 1x", the stronger one
        // leaves "2x".
        Game.RunUntil(() => Counts is "1x 1x" or "2x");
        Assert.False(_run.Hud.IsDungeonEscapeAllowed);
        Game.RunUntil(() => Chips.Count == 0, atMost: 90);
        Assert.False(_run.Hud.IsDungeonEscapeAllowed);   // with the last of them, before the loot is gathered
    }

    [Fact]
    public void A_chip_opens_the_details_and_invisibility_waits_for_them()
    {
        Game.Run(seconds: 0.5f);
        Game.Click(Chips[1]);
        Game.Run(seconds: 0.5f);
        Assert.Contains("Skeleton Guest (Level 3)", Texts());
        Assert.True(_run.Avatar.IsInvisibilityTimerPaused);

        _run.Answer<EnemyInfoPopup>(Key.Escape);

        Assert.Equal((false, 1), (_run.Avatar.IsInvisibilityTimerPaused, _run.Stats.EnemyInfoOpenedCount));
        _run.AssertFree();
    }

    [Fact]
    public void The_details_close_when_the_hero_falls_behind_them()
    {
        Game.Run(seconds: 0.5f);
        Game.Click(Chips[1]);
        // Adding one minus the current health leaves exactly 1, for example 80 - 79, so the next
        // hit that lands ends the run.
        _run.Hero.AddHealth(1 - _run.Hero.Health);
        _run.Avatar.SetPosition(new(0, 0, 3));
        Game.Run(seconds: 0.1f);
        // Standing among the enemies does not close the details by itself; they go with the
        // defeat.
        Assert.True(_run.Shows<EnemyInfoPopup>());

        Game.RunUntil(_run.Shows<QuestEndLosePopup>);

        Assert.False(_run.Shows<EnemyInfoPopup>());
    }

    [Fact]
    public void The_details_add_up_the_group_and_leave_nothing_behind_when_cancelled()
    {
        // Fixed numbers make the sums checkable: average damage 5 over a cooldown of 2 gives 2.50
        // per second and 0.50 hits, three enemies give 7.50, and the health values 10, 20 and 1
        // add up to 31.
        EnemyRecord enemy = EnemyRecord.GetDefinitionForId(Weak) with { DamageMin = 4, DamageMax = 6, AttackCooldown = 2 };
        using var opening = new CancellationTokenSource();
        Task open = Game.Scenes.Current.Create(Prefabs.Instance.EnemyInfoPopup).OpenAsync(_run.Avatar, null, enemy, [10, 20, 1], opening.Token);
        Game.RunFrame();
        string texts = string.Join('\n', Texts());
        Assert.All(["3x Skeleton Guest", ">7.50<", ">31<", ">2.50<", "4-6 Damage", "0.50 hits"], part => Assert.Contains(part, texts));
        Assert.True(_run.Shows<CharacterPortraitRenderer>());

        opening.Cancel();
        Game.Run(seconds: 0.2f);

        // Cancelling has to end the task as cancelled, let the invisibility timer run again and
        // remove the portrait.
        Assert.Equal((true, false, false), (open.IsCanceled, _run.Avatar.IsInvisibilityTimerPaused, _run.Shows<CharacterPortraitRenderer>()));
    }

    IEnumerable<string> Texts() => _run.The<EnemyInfoPopup>().Object.FindAll<Label>().Select(label => label.Text);
}
