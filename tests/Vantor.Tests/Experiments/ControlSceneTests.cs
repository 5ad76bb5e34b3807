/*
 * Drives the control prototypes in a headless game: keys are held or struck and the mouse is
 * moved, then the avatar's place and the current animation clip are compared with worked-out
 * values. Most tests get their game from Open, which has already run a frame, so the scene's
 * objects can be looked up at once. Hold presses keys, runs the game for some seconds and lets go,
 * so an expected distance is a speed multiplied by those seconds. The test owns its game and
 * disposes it through using.
 */
using Vantor.Gameplay.Avatars;
using Vantor.Prototypes;
using Vantor.Prototypes.Experiments.Controls;

namespace Vantor.Tests.Experiments;

public class ControlSceneTests
{
    /// <summary>
    /// East and north are speeds and simply add up: W with D gives 5 both ways rather than a
    /// diagonal of length 5, and W with S cancel out, which leaves A's -5.
    /// </summary>
    [Theory]
    [InlineData(5, 5, Key.W, Key.D)]
    [InlineData(0, -5, Key.S)]
    [InlineData(-5, 0, Key.W, Key.S, Key.A)]
    public void Each_key_adds_five_metres_a_second_and_the_camera_keeps_its_offset(float east, float north, params Key[] keys)
    {
        using HeadlessGame game = Open(nameof(KeyboardMovement));
        KeyboardMovement hero = game.World.Find<KeyboardMovement>()!;
        // Taken before the hero moves, so the last check needs no fixed camera position.
        Vector3 offset = game.Camera!.Position - hero.Position;

        Hold(game, seconds: 0.5f, keys);

        // Half a second covers half the speed: 5 metres a second east ends at x = 2.5.
        AssertNear(new(east / 2, 0, north / 2), hero.Position);
        AssertNear(offset, game.Camera.Position - hero.Position);
    }

    [Fact]
    public void The_pet_runs_to_the_hero_and_stands_there()
    {
        using HeadlessGame game = Open(nameof(PetBehaviour));
        PetBehaviour pet = game.World.Find<PetBehaviour>()!;
        Animator legs = pet.Object.Find<Animator>()!;

        Hold(game, seconds: 0.5f, Key.D);
        // Read as soon as the hero stops, while the pet is still catching up. The four seconds
        // after it give the pet time to arrive.
        Assert.Equal("Run", legs.Clip.Name);
        game.Run(seconds: 4);

        // The pet has to stop beside the hero, so a distance near zero fails just as one that is
        // too large.
        Assert.InRange(Vector3.Distance(pet.Position, game.World.Find<PlayerController>()!.Position), 1, 2.1f);
        Assert.Equal((0, "Idle"), (legs.Number("Speed"), legs.Clip.Name));
    }

    /// <summary>
    /// The keys are held for one second, so the metres are also the speed. The left shift turns 2
    /// into 5, the right shift changes nothing, and shift without a direction leaves the tiger
    /// idle.
    /// </summary>
    [Theory]
    [InlineData(2, "Walk", Key.W)]
    [InlineData(-2, "Walk", Key.Down)]
    [InlineData(5, "Run", Key.W, Key.LeftShift)]
    [InlineData(2, "Walk", Key.W, Key.RightShift)]
    [InlineData(0, "Idle", Key.LeftShift)]
    public void The_tiger_walks_and_runs(float metres, string clip, params Key[] keys)
    {
        using HeadlessGame game = Open(nameof(pet_tiger_move));
        pet_tiger_move tiger = game.World.Find<pet_tiger_move>()!;

        Hold(game, seconds: 1, keys);

        AssertNear(new(0, 0, metres), tiger.Position);
        Assert.Equal(clip, tiger.Object.Find<Animator>()!.Clip.Name);
    }

    [Fact]
    public void The_tiger_jumps_its_height_and_neither_runs_nor_jumps_again_in_the_air()
    {
        using HeadlessGame game = Open(nameof(pet_tiger_move));
        pet_tiger_move tiger = game.World.Find<pet_tiger_move>()!;

        game.Strike(Key.Space);
        Assert.Equal("Leap", tiger.Object.Find<Animator>()!.Clip.Name);
        // The leap clip begins before the tiger has left the ground. Without this wait the first
        // frames of Hold would still be a run on the ground and lengthen the way checked below.
        game.RunUntil(() => !tiger.isGrounded);
        Hold(game, seconds: 0.4f, Key.W, Key.LeftShift, Key.Space);
        Assert.Equal(1.2f, tiger.Position.Y, tolerance: 0.06f);
        game.Run(seconds: 1);

        // 0.4 metres in the 0.4 seconds of Hold is 1 metre a second, less than the 2 of walking
        // and the 5 of running. Height 0 shows that Space, held in the air, started no second
        // jump.
        AssertNear(new(0, 0, 0.4f), tiger.Position);
    }

    [Theory]
    [InlineData(1f / 60)]
    [InlineData(0.1f)]
    public void A_wall_stops_the_tiger_at_any_frame_rate(float step)
    {
        using HeadlessGame game = Open(nameof(pet_tiger_move));
        // With 0.1 a runner at 5 metres a second covers half a metre in one frame, which tests
        // whether a long step can carry it through the wall.
        game.Step = step;

        Hold(game, seconds: 4, Key.W, Key.LeftShift);

        Vector3 place = game.World.Find<pet_tiger_move>()!.Position;
        // Four seconds of running would reach 20 metres if nothing stood in the way.
        Assert.InRange(place.Z, 8.5f, 9.6f);
        Assert.Equal(0, place.Y, tolerance: 0.01f);
    }

    [Fact]
    public void The_mouse_turns_the_tiger_and_attacks_and_is_free_when_the_scene_closes()
    {
        using HeadlessGame game = Open(nameof(pet_tiger_move));
        SceneObject tiger = game.World.Find<pet_tiger_move>()!.Object;

        game.Pointer.MoveBy(new(270, 40));   // 27 units x 200 / 60 = 90 degrees
        game.Run(seconds: 0.5f);
        AssertNear(Vector3.UnitX, tiger.Forward);
        // The movement was used for turning, and the pointer is back in the middle of the window.
        Assert.Equal(game.WindowSize / 2, game.Pointer.Position);

        game.ClickAt(game.Pointer.Position);
        Assert.Equal("Attack", tiger.Find<Animator>()!.Clip.Name);
        game.Strike(Key.RightButton);
        Assert.Equal("Cast", tiger.Find<Animator>()!.Clip.Name);

        // Another scene is loaded while the game goes on, so the lock has to be released by the
        // closing scene and not by the end of the game.
        game.RunUntilDone(game.Scenes.Load(nameof(CombatTestController)));
        Assert.False(game.Pointer.IsLocked);
    }

    [Fact]
    public void A_missing_reference_is_reported_once_and_the_toy_works_when_it_comes()
    {
        List<LogEntry> log = [];
        using HeadlessGame game = Game.Headless(TestScenes.Opening(nameof(PetBehaviour)) with { LogSinks = [log.Add] });
        game.Tolerated = ["has no hero"];
        game.RunFrame();

        game.World.Find<PlayerController>()!.Object.Destroy();
        game.Run(seconds: 1);
        // The pet goes without a hero for a whole second of frames, yet just one fault may be
        // logged.
        Assert.Single(log, entry => entry.IsFault);

        // Nothing tells the pet about the new hero. It has to find it by itself and come from afar
        // to within 2.5 metres.
        PlayerController hero = game.Scenes.Current.Create(PlayerController.Placeholder, at: new(7, 0, 0));
        game.RunUntil(() => Vector3.Distance(game.World.Find<PetBehaviour>()!.Position, hero.Position) < 2.5f);
    }

    [Fact]
    public void Both_rings_are_closed_and_go_with_their_fighter()
    {
        using HeadlessGame game = Open(nameof(CombatTestController));
        CombatTestController fighter = game.World.Find<CombatTestController>()!;

        // Away from the origin, so that rings which stayed behind would miss the centre (3, 1)
        // used below.
        fighter.Position = new(3, 0, 1);
        game.RunFrame();

        Assert.Collection(fighter.Object.FindAll<LineStrip>(), body => AssertRing(body, 0.5f), attack => AssertRing(attack, 2));

        static void AssertRing(LineStrip ring, float radius)
        {
            // Fifty different points, with the last equal to the first: that repeated point closes
            // the ring.
            Assert.Equal((50, ring.Points[0]), (ring.Points.Distinct().Count(), ring.Points[^1]));
            Assert.All(ring.Points, point => Assert.Equal(radius, Vector2.Distance(new(3, 1), point.Flat()), tolerance: 0.001f));
        }
    }

    /// <summary>
    /// The frame that is run here lets the scene start before a test looks for its objects.
    /// </summary>
    static HeadlessGame Open(string scene)
    {
        HeadlessGame game = Game.Headless(TestScenes.Opening(scene));
        game.RunFrame();
        return game;
    }

    static void Hold(HeadlessGame game, float seconds, params Key[] keys)
    {
        Array.ForEach(keys, key => game.Keyboard.Press(key, isSure: true));
        game.Run(seconds);
        // Released at the end, so that a later Run goes on without input.
        Array.ForEach(keys, game.Keyboard.Release);
    }

    /// <summary>
    /// The 2 centimetres are the whole distance between the points, not a tolerance for each axis.
    /// </summary>
    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.02f, $"{actual} isn't {expected}.");
}
