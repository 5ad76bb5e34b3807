/*
 * Puts one small behaviour at a time on an object in the hall, lets time pass and checks its
 * effect on the object or on its surroundings. Most tests share the pattern of Prop, which stands
 * three units from the origin along X; HallTest supplies the hall, the hero and the game. Curves
 * are given as t => t where a value in mid-course is checked, so that it can be worked out by
 * hand.
 */
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Props;
using Vantor.Prototypes;
using Vantor.Tests.Gameplay.Avatars;

namespace Vantor.Tests.Gameplay.Props;

public class PropTests : HallTest
{
    /// <summary>
    /// Made on first use and kept for the rest of the test, so a test that does not ask for it has
    /// an empty spot there.
    /// </summary>
    SceneObject Prop => field ??= Hall.Scene.Child("Prop", at: new(3, 0, 0));

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Trophies_decide_what_is_shown(int trophies, bool isShown)
    {
        // Applied before the component is added, so that it finds these trophies from the start.
        new SampleHero { Trophies = trophies }.Apply();
        Prop.Add<EnableBasedOnTrophies>();

        Game.RunFrame();

        Assert.Equal(isShown, Prop.IsActive);
    }

    [Fact]
    public void What_the_hero_walks_into_breaks_and_its_pieces_come_to_rest_ahead_of_him()
    {
        SceneObject whole = Prop.Child("Whole"), broken = Prop.Child("Broken");
        // Hidden by hand, because at first only the whole version should be seen.
        broken.IsActive = false;
        Debris piece = broken.Child("Piece", at: new(0, 0.6f, 0)).Add<Debris>();
        Prop.Add<Body>();
        Prop.Add<Breakable>(urn => (urn.IntactVersion, urn.BrokenVersion, urn.BrokenPieces) = (whole, broken, [piece]));
        Hall.Scene.Child("Pusher").Add<BreakablePusher>().PushStrength = 3;

        Steer(Vector3.UnitX, seconds: 0.6f);
        Game.Run(seconds: 3);
        Vector3 resting = piece.Position;
        Game.Run(seconds: 1);

        Assert.False(whole.IsActive);
        // The prop stood at X 3 and the hero came along X, so the piece must lie beyond it and on
        // the floor. Another second must not move it at all.
        Assert.True(resting is { X: > 3.5f and < 6, Y: 0 }, $"{resting}");
        Assert.Equal(resting, piece.Position);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Chance_decides_what_is_shown(float chance, bool isShown)
    {
        // Only the two certain chances are tried, so the outcome never depends on luck.
        Prop.Add<EnableObjectRandom>().EnableChance = chance;

        Game.RunFrame();

        Assert.Equal(isShown, Prop.IsActive);
    }

    [Fact]
    public void Eyes_blink_again_and_again_and_open_when_they_are_left_alone()
    {
        SceneObject left = Prop.Child("Left"), right = Prop.Child("Right");
        var shut = Quaternion.CreateFromAxisAngle(Vector3.UnitX, 1);
        EyeBlink eyes = Prop.Add<EyeBlink>(blink =>
            (blink.LeftEye, blink.RightEye, blink.LeftEndRotation, blink.TweenDuration, blink.AnimationCurve) = (left, right, shut, 1, t => t));

        Game.Run(seconds: 1.5f);
        // A quaternion holds the sine of half the angle. After 1.5 runs of one second the lid is
        // halfway to 1 radian, at 0.5, which gives sin(0.25).
        Assert.Equal(MathF.Sin(0.25f), left.LocalRotation.X, tolerance: 0.02f);

        eyes.IsEnabled = false;
        // Disabling must put the eye back exactly, wherever the blink was.
        Assert.Equal(0, left.LocalRotation.X);
    }

    [Fact]
    public void A_light_swells_from_its_own_strength_and_begins_anew()
    {
        PointLight light = Prop.Add<PointLight>(lamp => lamp.Strength = 1);
        Prop.Add<LightIntensityTween>(swell => (swell.MaxIntensity, swell.MaxDelay, swell.AnimationCurve) = (3, 0, t => t));

        Game.Run(seconds: 1.25f);

        // A quarter of the way from 1 to 3 is 1.5, so a new run has begun. A light that swung back
        // instead would be at 2.5.
        Assert.Equal(1.5f, light.Strength, tolerance: 0.1f);
    }

    [Fact]
    public void An_animator_beside_it_gets_a_number_by_chance()
    {
        Model bram = Prop.AddModel("person_bram", machine: new("Idle"));
        bram.Add<RandomizeAnimationParameter>(dice => (dice.ParameterName, dice.RandomMin, dice.RandomMax) = ("Mood", 2, 3));

        Game.RunFrame();

        Assert.InRange(bram.Animator.Number("Mood"), 2, 3);
    }

    [Fact]
    public void A_burst_throws_pieces_away_from_the_hero_and_fixes_them_later()
    {
        Debris piece = Prop.Add<Debris>();
        Prop.Add<ApplyForceOnObject>(burst => (burst.Objects, burst.UsePlayerPosition, burst.ForceMode) = ([piece], true, ForceMode.Impulse))
            .ApplyForce(strength: 3, Vector3.UnitY);

        Game.Run(seconds: 5.1f);

        // The prop stands at X 3, so more than 4 means away from the hero. By then the piece has
        // also been switched off, which fixes it in place.
        Assert.True(piece is { IsEnabled: false, Position.X: > 4 });
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void A_motion_plays_when_the_hero_is_near_and_back_only_if_wanted(bool playsBack, float poseAfterLeaving)
    {
        float pose = 0;
        MotionPlayer player = Prop.Add<MotionPlayer>();
        // The motion writes its progress into pose: 1 at its end, 0 when it has been played back.
        player.Add("Bow", 0.2f, t => pose = t);
        Prop.Add<PlayTweenWhenNear>(near => (near.Tweens, near.PlayBackwardsAlso) = ([(player, "Bow")], playsBack));

        Hero.SetPosition(Prop.Position);
        Game.Run(seconds: 0.5f);
        Assert.Equal(1, pose);
        Hero.SetPosition(Vector3.Zero);
        Game.Run(seconds: 0.5f);

        Assert.Equal(poseAfterLeaving, pose);
    }

    [Fact]
    public void A_townsman_strolls_and_makes_way_for_the_hero()
    {
        // Only half a unit from the hero, so he has to step aside to get beyond 1.5.
        NPC_Mover townsman = Hall.Scene.Create(NPC_Mover.Template("person_bram"), at: new(0.5f, 0, 0));
        townsman.Initialize(Hero.Object);
        Game.RunUntil(() => townsman.Position.X > 1.5f, atMost: 2);

        // The hero is sent far off, so what the townsman does from here on is strolling and not
        // making way.
        Hero.SetPosition(new(-9, 0, -9));
        HashSet<(int, int)> visited = [];
        for (int second = 0; second < 40; second++)
        {
            Game.Run(seconds: 1);
            // Counts squares of whole units, so small movements on the spot add few or none.
            visited.Add(((int)townsman.Position.X, (int)townsman.Position.Z));
        }

        Assert.True(visited.Count > 2);
    }

    [Fact]
    public void Footprints_are_laid_in_turn_and_only_while_he_walks()
    {
        SceneObject[] prints = [Prop.Child("Left"), Prop.Child("Right")];
        Prop.Add<Footsteps>(steps => (steps.Footprints, steps.SpawnInterval) = (prints, 0.5f));

        Steer(new(0, 0, -0.25f), seconds: 1.7f);
        Game.Run(seconds: 3);

        // Steps fall at 0.5, 1 and 1.5 seconds, about a unit apart: left at -1, right at -2, left
        // again at -3. The three seconds of standing must not move either print.
        AssertNear(new(0, 0, -3), prints[0].Position, 0.2f);
        AssertNear(new(0, 0, -2), prints[1].Position, 0.2f);
    }

    [Fact]
    public void A_background_figure_acts_every_half_second()
    {
        int actions = 0;
        StateMachine machine = new StateMachine("Idle", "Action1", "Action2").Go("Action1", on: "Action1").Go("Action2", on: "Action2");
        Model figure = Prop.AddModel("person_bram", machine: machine);
        figure.Animator.Entered = _ => actions++;
        Prop.Add<SwitchAnimStatesRandomly>();

        Game.Run(seconds: 5);

        // Five seconds at two actions a second, whichever of the two is picked.
        Assert.Equal(10, actions);
    }

    [Fact]
    public void The_trail_of_a_weapon_runs_out_after_the_attack()
    {
        TrailView trail = Prop.Add<TrailView>();
        WeaponAttackEffect attack = Prop.Add<WeaponAttackEffect>();

        attack.Enable();
        Game.Run(seconds: 0.5f);
        attack.Disable();

        Game.Run(seconds: 0.1f);
        // The trail outlives the attack for a moment, then must be empty 0.4 seconds after its
        // end.
        Assert.NotEmpty(trail.Points);
        Game.Run(seconds: 0.3f);
        Assert.Empty(trail.Points);
    }

    [Fact]
    public void Something_is_left_behind_by_a_prop_that_goes_but_not_by_a_scene_that_ends()
    {
        Prop.Add<SpawnObjectOnDisable>().SpawnObject = Effects.Pounce;
        // Still has its component when the next scene is loaded, so the scene ends with one in
        // place.
        Hall.Scene.Child("Survivor").Add<SpawnObjectOnDisable>().SpawnObject = Effects.Pounce;

        Prop.DestroyNow();

        AssertNear(new(3, 0, 0), Assert.Single(Hall.Scene.FindAll<Effect>()).Position);
        Game.RunUntilDone(Game.Scenes.Load("heroes"));
    }

    [Fact]
    public void A_delayed_sound_comes_though_its_object_was_hidden_meanwhile()
    {
        Prop.Add<AudioEventOnActivation>(sound => (sound.AudioEventOnEnable, sound.DelayOnEnable) = ("chest", 0.5f));
        double start = Time.Elapsed;
        // Hidden at once, long before the half second is over. The delay still counts from the
        // activation.
        Prop.IsActive = false;

        Game.RunUntil(() => Game.Sounds.Started.Any(sound => sound.Name == "chest"), atMost: 1);

        Assert.Equal(0.5, Time.Elapsed - start, 0.04);
    }
}
