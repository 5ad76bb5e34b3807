/*
 * Feeds values straight into the dungeon HUD and checks what can be seen of them: texts, bars,
 * banners, the glow at the rim and waypoints. No run is played, so each test plays the part of the
 * run and sets health, buffs, task progress or keys itself. Where something moves, the test lets
 * the game run for a set time or samples it frame by frame.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Widgets;

namespace Vantor.Tests.Interface.Dungeon.Hud;

public sealed class HudValuesTests() : HudTest(DungeonUI.DungeonTemplate)
{
    [Fact]
    public void Health_is_written_and_mana_is_hidden_until_the_hero_knows_a_spell()
    {
        Hud.InitHealthAndMana(maxHealth: 200, maxMana: 10, manaEnabled: false);
        // The overlay gets health as a share of the maximum: 50 of 200 is 0.25.
        Hud.Health = 50;

        Assert.Equal("50", TextOf(Part("Health")));
        Assert.Equal(0.25f, Hud.ScreenEffectOverlay.HealthRelative);
        Assert.False(Part("Mana").IsActive);
    }

    [Fact]
    public void The_last_point_of_health_shows_to_the_right_of_the_heart()
    {
        Hud.InitHealthAndMana(maxHealth: 666, maxMana: 10, manaEnabled: false);
        Hud.Health = 1;
        Game.Run(seconds: 3);

        Bar fill = Part("Health").Find<ProgressBarWithShadow>()!.Foreground;
        Box heart = Part("Health").Find<Icon>()!.BoxOnScreen;
        // Compares the right end of the filled part, its left edge plus value times width, with
        // the right edge of the heart. At 1 of 666 a plain share would be about 0.0015 of the bar
        // and could vanish behind the icon, so a visible rest of 5 to 15 is asked for.
        Assert.InRange(fill.BoxOnScreen.Corner.X + (fill.Value * fill.Size.X) - (heart.Corner.X + heart.Size.X), 5, 15);
    }

    [Fact]
    public void A_buff_is_seen_only_while_it_lasts()
    {
        Assert.False(Part("attack_up").IsActive);
        (Hud.DamageBuff, Hud.AttackSpeedBuff) = (5, 10);
        Assert.Equal(("+5", "+10%"), (TextOf(Part("attack_up")), TextOf(Part("speed_up"))));
        // Zero means no buff, so its part goes away instead of showing +0.
        Hud.DamageBuff = 0;
        Assert.False(Part("attack_up").IsActive);
    }

    [Fact]
    public void The_task_counts_and_its_end_is_announced_once()
    {
        Hud.SetupTaskDisplay(QuestCollection.GetQuest<QuestRecord>("Quest_Bram_010"), initialEnemyCount: 0);
        Hud.SetTaskProgress(2, 3);
        Assert.Equal(("2/3", false), (TextOf(Hud.TaskContainer), Hud.TaskCheckMark.IsActive));
        // Counted before the goal is reached, as one banner is there already. Only the growth from
        // 1 to 2 belongs to the end of the task.
        int banners = Banners();

        Hud.SetTaskProgress(3, 3);
        // Progress past the goal, 4 of 3, must not announce the end a second time.
        Hud.SetTaskProgress(4, 3);

        Assert.Equal(("", true), (TextOf(Hud.TaskContainer), Hud.TaskCheckMark.IsActive));
        Assert.Equal((1, 2), (banners, Banners()));

        // Counts hidden banners too, so one that waits or has faded isn't missed.
        int Banners() => Hud.Object.FindAll<LevelBanner>(hiddenToo: true).Count;
    }

    [Fact]
    public void The_backpack_bounces_when_a_key_comes_or_goes_and_not_for_other_finds()
    {
        // The calls build on each other, since the HUD compares with the keys it last saw: a first
        // key bounces, a second of the same kind along with a boot doesn't, and losing the key
        // does.
        Assert.True(BouncesFor(new() { ["Sun Key"] = 1 }));
        Assert.Equal(["Sun Key"], Hud.Object.Find<GateKeysContainer>()!.FindAll<Icon>().Select(key => key.Name));
        Assert.False(BouncesFor(new() { ["Sun Key"] = 2, ["Boot"] = 1 }));
        Assert.True(BouncesFor(new() { ["Sun Key"] = 0 }));

        bool BouncesFor(Dictionary<string, int> items)
        {
            // Lets an earlier bounce die down, or its leftover shift would be taken for a new one.
            Game.Run(seconds: 1);
            Hud.UpdateGateKeys(items);
            Game.Run(seconds: 0.2f);
            return Part("Backpack").Shift.Y < -1;
        }
    }

    [Theory]
    [InlineData(1.2f, 0, 0)]
    [InlineData(0.6f, 0, 0)]
    [InlineData(0.25f, 0.2f, 0.4f)]
    [InlineData(0, 0.4f, 0.8f)]
    public void The_rim_throbs_more_as_health_falls(float health, float faintest, float strongest)
    {
        // Fixes the tuning that the expected numbers rest on. Health 0.25 is halfway below the
        // threshold of 0.5, so the peak is half of 0.8, which is 0.4, and a throb of 0.5 lets it
        // sink to 0.2. At or above the threshold nothing glows, even at 1.2.
        PlayerTweakable.Instance = PlayerTweakable.Instance with
        {
            BattleGlow = PlayerTweakable.Instance.BattleGlow with
            {
                BattleGlowActivationHealthPercentage = 0.5f,
                BattleGlowMaxAlpha = 0.8f,
                BattleGlowThrobStrength = 0.5f,
            },
        };
        Hud.ScreenEffectOverlay.HealthRelative = health;

        // Watches 120 frames to catch both ends of the throb. The tolerance of 0.02 allows for
        // frames that fall just beside a peak.
        float[] seen = [.. Enumerable.Range(0, 120).Select(_ =>
        {
            Game.RunFrame();
            return Part("Glow").Opacity;
        })];

        Assert.Equal(faintest, seen.Min(), 0.02);
        Assert.Equal(strongest, seen.Max(), 0.02);
    }

    [Fact]
    public void Defeat_is_shown_although_the_rest_is_hidden()
    {
        Hud.Object.IsActive = false;

        Task defeat = Hud.ScreenEffectOverlay.DefeatAnimationAsync(Hud.Token);
        Game.Run(seconds: 1);
        // The animation has to last longer than one second and, by the next line, no longer than
        // about two.
        Assert.False(defeat.IsCompleted);
        Game.RunUntilDone(defeat, atMost: 1);
        Hud.ScreenEffectOverlay.PlayTapToContinue();

        // Reads the whole scene, so the exact match also proves that no text of the hidden HUD
        // shows.
        Assert.Equal("Defeat Click to continue", TextOf(Game.Scenes.Current));
    }

    [Fact]
    public void Each_waypoint_stays_for_its_time()
    {
        Task marking = Hud.CoWaypoint(new(3, 0, 4), Hud.Token);
        // Starts while the first is still running, so the second marker must not replace the
        // first. Both begin together and are gone when the first one's time is up.
        Hud.CoWaypoint(new(5, 0, 4), Hud.Token).Drop();
        Assert.Equal([3f, 5f], Game.World.FindAll<WaypointMarker>().Select(marker => marker.Position.X));

        Game.RunUntilDone(marking, atMost: Tweakable.Instance.WaypointAnimationDuration + 0.1f);

        Assert.False(Shows<WaypointMarker>());
    }
}
