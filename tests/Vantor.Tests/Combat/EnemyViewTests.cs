/*
 * Checks what the player sees of an enemy by giving orders straight to one ghoul, without starting
 * a fight. Damage, attacks, steps and effects are set off by a call and show while the bout runs
 * frames, so each test alternates between orders and short stretches of time. The results are read
 * from the floating numbers, the animator and the models. xUnit creates the class anew for every
 * case, so each begins with a fresh bout and an unhurt ghoul.
 */
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights.Presentation;
using Vantor.Prototypes;

namespace Vantor.Tests.Combat;

public sealed class EnemyViewTests : IDisposable
{
    readonly Bout _bout = new(new SampleHero(), "ghoul_09");

    EnemyController Ghoul => _bout.Enemies[0];

    Animator Animator => Ghoul.Object.Find<Animator>()!;

    public void Dispose() => _bout.Dispose();

    /// <summary>
    /// Bites of 2 come 0.1 seconds apart, and three things bring out the sum: enough time passing
    /// (10 bites, 20), a final bite (4 bites, 8) or a second of silence (3 bites, 6).
    /// </summary>
    [Theory]
    [InlineData(10, false, 0, 20)]
    [InlineData(4, true, 0, 8)]
    [InlineData(3, false, 1, 6)]
    public void Small_bites_of_poison_show_as_one_number_and_none_is_lost(int bites, bool endsWithFinal, float silence, int expected)
    {
        for (int bite = 1; bite <= bites; bite++)
        {
            // Asked before each bite, so a sum shown too early fails here and not just at the end.
            Assert.Empty(_bout.FloatingNumbers);
            Hurt(2, HealthChangeSource.PoisonWeaponDamage, isFinal: endsWithFinal && bite == bites);
            _bout.Game.Run(0.1f);
        }
        _bout.Game.Run(silence);

        Assert.Equal([expected], _bout.FloatingNumbers);
    }

    [Fact]
    public void Death_shows_the_burn_that_was_still_being_added_up()
    {
        Hurt(3, HealthChangeSource.FireSpellDamageOverTime);
        Hurt(900, HealthChangeSource.WeaponDamage, isDead: true);
        _bout.Game.Run(0.1f);

        // The 3 still waiting must appear as a number of its own and not be merged into the blow's
        // 900. Sorted, because the order of the labels does not matter.
        Assert.Equal([3, 900], _bout.FloatingNumbers.Order());
    }

    [Fact]
    public void A_blow_is_felt_within_a_tenth_of_a_second()
    {
        // Lets the ghoul settle first, so that the state and the flash seen below come from the
        // blow.
        _bout.Game.Run(1);

        Hurt(7, HealthChangeSource.WeaponDamage);
        _bout.Game.Run(0.08f);

        Assert.Equal([7], _bout.FloatingNumbers);
        Assert.Equal("Hit", Animator.State);
        Assert.NotEqual(0, Ghoul.Object.Find<ModelView>()!.Flash.Alpha);
    }

    [Fact]
    public void One_who_is_killed_in_mid_swing_lands_the_blow_dies_once_and_is_buried()
    {
        int blows = 0, deaths = 0;
        Ghoul.AddOnDeathAction(_ => deaths++);
        Ghoul.Attack([Vector3.Zero], isProjectileAttack: false, _ => blows++, timeToNextAttack: 2);
        // Long enough for the swing to begin, but the blow has not necessarily landed when death
        // arrives.
        _bout.Game.Run(0.1f);

        Hurt(900, HealthChangeSource.WeaponDamage, isDead: true);
        // The same death is reported a second time, and the callback must still run just once.
        Hurt(900, HealthChangeSource.WeaponDamage, isDead: true);
        _bout.Game.RunUntil(() => !Ghoul.Object.IsActive, atMost: 5);

        Assert.Equal((1, 1), (blows, deaths));
    }

    [Fact]
    public void It_stops_running_when_no_step_follows()
    {
        _bout.Game.Run(1);

        Ghoul.MoveToPosition(Ghoul.Position + new Vector3(0.3f, 0, 0), 0.1f);
        // The step lasts 0.1 seconds, yet at 0.15 the ghoul still runs: a short grace bridges the
        // gap to a following step. At 0.25 it is over.
        _bout.Game.Run(0.15f);
        Assert.Equal("Run", Animator.Clip.Name);

        _bout.Game.Run(0.1f);
        Assert.Equal("Idle", Animator.Clip.Name);
    }

    /// <summary>
    /// With 0.3 seconds to the next attack the animation is sped up to fit. With 3 seconds it keeps
    /// its natural 0.667 and is not stretched.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0.3f)]
    [InlineData(3, 0.667f)]
    public void An_attack_hurries_to_end_before_the_next_but_never_dawdles(float timeToNextAttack, float expected)
    {
        Ghoul.Attack([Vector3.Zero], isProjectileAttack: false, _ => { }, timeToNextAttack);
        double start = Time.Elapsed;

        // One frame lets the attack begin; asked at once, Idling might hold before anything has
        // started.
        _bout.Game.RunFrame();
        _bout.Game.RunUntil(Ghoul.Idling);

        Assert.Equal(expected, Time.Elapsed - start, tolerance: 0.06);
    }

    [Fact]
    public void An_attack_that_comes_too_late_is_logged_in_the_name_of_the_enemy()
    {
        // No time is left until the next attack, so the animation cannot end in time. The error is
        // logged and surfaces as an exception in the next frame.
        Ghoul.Attack([Vector3.Zero], isProjectileAttack: false, _ => { }, timeToNextAttack: 0);

        var late = Assert.Throws<LoggedErrorException>(_bout.Game.RunFrame);

        Assert.Contains($"[{typeof(EnemyController).FullName}] Enemy animation for ghoul should've ended by ", late.Message);
    }

    [Fact]
    public void A_stun_is_marked_until_it_has_worn_off()
    {
        Ghoul.DisplayAffixEffect(AffixFlags.AttackStun, 0.9f);
        _bout.Game.Run(0.5f);
        Assert.True(IsMarked());

        // A report of 0 arrives while the stun still has 0.4 seconds to go. Half a second later, 1
        // second after the start, the mark must be gone.
        Ghoul.DisplayAffixEffect(AffixFlags.AttackStun, 0);
        _bout.Game.Run(0.5f);
        Assert.False(IsMarked());

        bool IsMarked() => Ghoul.Object.FindAll<ModelView>().Any(view => view.Model == "stun_mark");
    }

    /// <summary>
    /// Distance 0 is the edge case: the flight must still take its 0.15 seconds and report one
    /// arrival.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void A_projectile_arrives_once_and_on_time_however_far_it_flies(float distance)
    {
        List<double> arrivals = [];
        double start = Time.Elapsed;

        Projectile arrow = _bout.Game.Scenes.Current.Create(Projectile.Template("arrow"));
        arrow.Init(Vector3.Zero, new(distance, 0, 0), 0.15f, () => arrivals.Add(Time.Elapsed));
        // Runs far beyond the arrival, so that a second one would be caught by Assert.Single.
        _bout.Game.Run(1);

        Assert.Equal(0.15, Assert.Single(arrivals) - start, tolerance: 0.04);
    }

    [Fact]
    public void Every_formation_has_room_for_the_largest_group()
    {
        Template[] formations = [.. _bout.Game.Templates.Values.OfType<Template<EnemyFormation>>()];
        int largest = EnemyRecord.FromCSV().Max(enemy => enemy.CountPerEncounterMax);

        // Assert.All passes on an empty list, so the absence of formations has to be ruled out
        // separately.
        Assert.NotEmpty(formations);
        Assert.All(formations, formation => Assert.True(formation.BuildObject().Children.Count >= largest));
    }

    /// <summary>
    /// The caller says whether the blow kills; it is not derived from the damage. The task is
    /// dropped, so nothing is shown until the test runs frames.
    /// </summary>
    void Hurt(int damage, HealthChangeSource source, bool isDead = false, bool isFinal = false) =>
        Ghoul.CoTakeDamage(damage, source, isDead, delay: 0, isFinal, Ghoul.Token).Drop();
}
