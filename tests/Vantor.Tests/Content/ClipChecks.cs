/*
 * Judges the animation clips of the enemies and the hero by the timed moments they hold. Figures
 * narrows the enemy table to the models worth looking at, ModelInfo.Of supplies a model's clips,
 * and Every from ContentCheck reports the rows that break a rule. Whether an attack clip can
 * deliver its blow is decided in Lands, which compares the order and number of its moments with
 * what the attacker's kind needs.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Models;
using Vantor.Hero.Items;

namespace Vantor.Tests.Content;

/// <summary>A fight waits for the moments of its clips: a blow whose moment is missing never lands.</summary>
public sealed class ClipChecks : ContentCheck
{
    /// <summary>
    /// A model shared by a shooter and a non-shooter stays here twice. One of the two then breaks
    /// the projectile rule, because Looks has a single entry for each model.
    /// </summary>
    static IEnumerable<EnemyRecord> Figures => Enemies.DistinctBy(enemy => (enemy.VisualAssetName, enemy.IsProjectileAttack));

    [Fact]
    public void Every_fighter_can_stand_walk_run_appear_and_die()
    {
        ModelInfo[] fighters = [.. Figures.Select(enemy => enemy.VisualAssetName).Append("hero").Select(ModelInfo.Of)];

        // GetValueOrDefault turns a missing clip into null, which fails the pattern, so the model
        // is listed as a broken row instead of stopping the test with an exception.
        Every(fighters, model => new[] { "Idle", "Walk", "Run" }.All(name => model.Clips.GetValueOrDefault(name) is { Loops: true }));
        Every(fighters, model => model.Clips.ContainsKey("Spawn") && Count(model.Clips["Death"], "Death") == 1);
        Every(fighters.SelectMany(model => model.Clips.Values), clip => clip.Events.All(moment => moment.Time <= clip.Seconds));
    }

    [Fact]
    public void An_enemy_shoots_exactly_when_his_row_says_so()
    {
        Every(Figures, enemy => (MonsterTemplates.Looks[enemy.VisualAssetName].Projectile != null) == enemy.IsProjectileAttack);
        Every(Figures, enemy => Lands(enemy.VisualAssetName, MonsterTemplates.Looks[enemy.VisualAssetName].AttackClip, enemy.IsProjectileAttack));
    }

    [Fact]
    public void The_heros_weapons_land_one_blow_and_the_bows_fifth_strike_three()
    {
        Assert.True(Lands("hero", HeroAnimationSet.Sword.Attack, shoots: false));
        Every([HeroAnimationSet.Bow, HeroAnimationSet.Staff], weapon => Lands("hero", weapon.Attack, shoots: true));
        Assert.True(Lands("hero", HeroAnimationSet.Bow.FifthStrike!, shoots: true, times: 3));
    }

    [Fact]
    public void Every_weapon_of_every_rarity_can_be_put_into_the_heros_hand() =>
        Every([ItemType.Sword, ItemType.Bow, ItemType.Staff], kind =>
            Enum.GetValues<Rarity>().All(rarity => Game.Current.Templates.ContainsKey(kind.PrefabName(rarity))));

    /// <summary>
    /// The list pattern needs at least two events, AttackStart first and AttackEnd last. The counts
    /// must then match exactly: with shoots and times 3 they must be (3, 0), so a single stray Hit
    /// in a shooter's clip fails it.
    /// </summary>
    static bool Lands(string model, string clipName, bool shoots, int times = 1) =>
        ModelInfo.Of(model).Clips[clipName] is { Events: [{ Name: "AttackStart" }, .., { Name: "AttackEnd" }] } clip
        && (Count(clip, "Shoot"), Count(clip, "Hit")) == (shoots ? (times, 0) : (0, times));

    static int Count(Clip clip, string moment) => clip.Events.Count(each => each.Name == moment);
}
