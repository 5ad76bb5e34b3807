/*
 * Runs walkers, bodies, ground and fog together in a headless game, one yard per test case, and
 * compares where things end up after simulated time. The constructor puts up the fence before it
 * adds the ground, and tests open the way between the halves by disabling _gate. The fence is 0.4
 * thick and walkers keep 0.4 from it, so they come to rest at x = -0.6 or 0.6. SetVelocity holds
 * for a short while only, so steering tests repeat it through EveryFrame, which acts before each
 * frame. Tests that depend on the frame rate set the game's Step first.
 */
namespace Engine.Tests;

/// <summary>A yard of 24 by 24 metres with a tall fence along x = 0, whose gate in the middle is shut.</summary>
public sealed class WalkerTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();
    readonly Ground _ground;
    readonly Body _gate;

    public WalkerTests()
    {
        // The two long pieces cover z from 1 to 12 and from -12 to -1; the gate fills the two
        // metres between them.
        AddFence(z: 6.5f, length: 11);
        AddFence(z: -6.5f, length: 11);
        _gate = AddFence(z: 0, length: 2);
        _ground = _game.Scenes.Current.Add<Ground>(ground => ground.Floors = [new(new(-12, -12), new(12, 12))]);
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(15)]
    [InlineData(144)]
    public void A_walker_takes_the_gate_when_it_opens_and_stops_on_the_spot(int framesPerSecond)
    {
        _game.Step = 1f / framesPerSecond;
        Walker walker = AddWalker(-9, 7);
        walker.Agent.SetDestination(new(6, 0, 7));
        // With the gate shut no way leads east, so the walker first sets out on a partial path. It
        // is not given its destination again after the gate opens and has to find the new way by
        // itself.
        Assert.True(walker.Agent.IsPathPartial);
        _game.Run(seconds: 0.5f);

        _gate.IsEnabled = false;
        _game.Run(seconds: 5);

        Assert.Equal(new(6, 0, 7), walker.Position);
        Assert.Equal((0, Vector3.Zero), (walker.Agent.RemainingDistance, walker.Agent.Velocity));
        // The last leg leads from the gate near z = 0 up to (6, 7), so the walker ends up facing
        // north-east.
        Assert.True(walker.Object.Forward is { X: > 0.5f, Z: > 0.5f });
    }

    [Fact]
    public void A_follower_keeps_its_distance()
    {
        Walker pet = AddWalker(-3, -10);
        pet.Agent.StoppingDistance = 3;

        EveryFrame(seconds: 5, () => pet.Agent.SetDestination(new(-3, 0, 4)));

        // Coming from the south, it stops 3 metres short of z = 4, and repeating the destination
        // in each frame must not set it going again.
        Assert.Equal(1, pet.Position.Z, 0.06f);
        Assert.Equal(Vector3.Zero, pet.Agent.Velocity);
    }

    /// <summary>
    /// The prop is 0.9 wide. At 0.8 from the fence's middle it leaves a gap of 0.15, too narrow to
    /// pass; at 0.1 it overlaps the fence and juts out 0.35 from its face. Either way it blocks the
    /// lane at x = -0.6.
    /// </summary>
    [Theory]
    [InlineData(0.8f, true, 1, 30)]      // a brazier beside the fence, met while running along it
    [InlineData(0.8f, true, 5, 144)]     // the same while pushing into the fence
    [InlineData(0.1f, false, 5, 60)]     // a post that juts out of it
    [InlineData(0.1f, false, 9, 60)]
    public void Steering_along_a_fence_slides_round_what_stands_at_it(float fromFence, bool isRound, float push, int framesPerSecond)
    {
        _game.Step = 1f / framesPerSecond;
        _game.Scenes.Current.Child("Prop", at: new(-fromFence, 0, -6))
            .Add<Body>(body => (body.IsSolid, body.IsRound, body.Size) = (true, isRound, new(0.9f)));
        Walker hero = AddWalker(-0.6f, -9);

        EveryFrame(seconds: 1.5f, () => hero.Agent.SetVelocity(new(push, 0, 6)));

        // Nine metres of free running would end at z = 0. Anything from -4 on is past the prop,
        // which ends at z = -5.55.
        Assert.InRange(hero.Position.Z, -4, 1);
    }

    [Theory]
    [InlineData(-4, 8, 0)]       // head-on
    [InlineData(11, 6, 6)]       // into a corner
    [InlineData(11, 8, 2)]
    public void Steering_against_a_wall_or_into_a_corner_comes_to_rest(float z, float east, float north)
    {
        Walker hero = AddWalker(-1, z);
        EveryFrame(seconds: 1, () => hero.Agent.SetVelocity(new(east, 0, north)));
        // One second is enough to arrive. From then on the same push must not make the walker
        // creep or tremble by more than a centimetre.
        Vector3 rest = hero.Position;

        EveryFrame(seconds: 1, () =>
        {
            Assert.InRange(Vector3.Distance(rest, hero.Position), 0, 0.01f);
            hero.Agent.SetVelocity(new(east, 0, north));
        });
    }

    /// <summary>
    /// At 4 frames per second the push asks for 2 metres east in one frame, enough to leap from x =
    /// -0.6 to 1.4, right across the fence.
    /// </summary>
    [Theory]
    [InlineData(60)]
    [InlineData(4)]
    public void Steering_into_a_fence_slides_along_it_and_letting_go_brakes(int framesPerSecond)
    {
        _game.Step = 1f / framesPerSecond;
        Walker hero = AddWalker(-2, -8);

        EveryFrame(seconds: 2, () => hero.Agent.SetVelocity(new(8, 0, 5)));
        Assert.Equal(-0.6f, hero.Position.X, 0.01f);
        // The fence takes away the part of the velocity that points into it and leaves the part
        // along it whole.
        Assert.Equal(5, hero.Agent.Velocity.Z, 0.05f);

        float released = hero.Position.Z;
        // Nobody calls SetVelocity during this second, so the walker has to brake within half a
        // metre.
        _game.Run(seconds: 1);
        Assert.InRange(hero.Position.Z - released, 0, 0.5f);
        Assert.Equal(Vector3.Zero, hero.Agent.Velocity);
    }

    [Fact]
    public void Somebody_carried_about_lands_on_free_ground_or_else_on_the_side_where_he_was_taken()
    {
        Walker hero = AddWalker(-5, 5);

        // The order matters, as each landing is the next start. From the west, 0.3 and 30 are no
        // free ground and lead back to -0.6, although 0.6 and 11.6 are nearer. At 4 the ground is
        // free, so he stays there, and -0.3 then leads back east to 0.6.
        float[] landings = [.. new[] { 0.3f, 30, 4, -0.3f }.Select(CarryTo)];

        Assert.Equal([-0.6f, -0.6f, 4, 0.6f], landings);

        float CarryTo(float x)
        {
            (hero.IsKinematic, hero.Position) = (true, new(x, 0, 5));
            // Some frames pass while he is still kinematic, so the landing is decided by the
            // release and not by the move.
            _game.Run(seconds: 0.1f);
            hero.IsKinematic = false;
            return MathF.Round(hero.Position.X, 2);
        }
    }

    [Fact]
    public void Somebody_on_whom_a_gate_shuts_can_walk_out_of_it()
    {
        _gate.IsEnabled = false;
        Walker hero = AddWalker(-0.1f, 0);
        _game.RunFrame();
        _gate.IsEnabled = true;

        EveryFrame(seconds: 1, () => hero.Agent.SetVelocity(new(-2, 0, 0)));

        // Two metres in one second from -0.1 give -2.1. A jump to the fence's margin at -0.6
        // beforehand would end near -2.6.
        Assert.InRange(hero.Position.X, -2.2f, -1.9f);
    }

    [Fact]
    public void Walkers_who_meet_head_on_pass_without_touching_much()
    {
        Walker north = AddWalker(-6, -6), south = AddWalker(-6, 6);
        // Both goals are read before a frame has run, so each walker heads for the other's
        // starting point.
        north.Agent.SetDestination(south.Position);
        south.Agent.SetDestination(north.Position);
        float closest = float.MaxValue;

        EveryFrame(seconds: 4, () => closest = MathF.Min(closest, Vector3.Distance(north.Position, south.Position)));

        // Walking through each other would bring this close to 0, and a needlessly wide detour
        // would exceed 1.2.
        Assert.InRange(closest, 0.6f, 1.2f);
        Assert.Equal((6, -6), (north.Position.Z, south.Position.Z));
    }

    [Fact]
    public void Walkers_on_one_spot_spread_out_around_one_who_stands_firm()
    {
        Walker[] crowd = [.. Enumerable.Range(0, 8).Select(_ => AddWalker(-6, 0))];
        crowd[0].Agent.AvoidsOthers = false;

        _game.Run(seconds: 4);

        Assert.Equal(new(-6, 0, 0), crowd[0].Position);
        // Each walker counts itself at distance 0, so a single match means that nobody else is
        // within 0.7.
        Assert.All(crowd, one => Assert.Single(crowd, other => Vector3.Distance(one.Position, other.Position) < 0.7f));
    }

    [Fact]
    public void A_body_blocks_where_it_was_put_after_it_was_made()
    {
        Body crate = AddFence(z: 0, length: 1);
        crate.Position = new(-6, 0, 6);

        // The crate reaches 0.2 and 0.5 from its middle, plus the margin of 0.4, so the nearest
        // ground is 0.6 away and a search within 0.1 finds none.
        Assert.Null(_ground.Mesh.FindNearest(crate.Position, within: 0.1f));
        crate.Object.DestroyNow();
        Assert.NotNull(_ground.Mesh.FindNearest(new(-6, 0, 6), within: 0.1f));
    }

    [Fact]
    public void A_walker_of_another_scene_finds_the_ground()
    {
        Walker guest = _game.Scenes.Persistent.Child("Guest", at: new(-5, 0, 0)).Add<Walker>();

        guest.Agent.SetDestination(new(-5, 0, 4));

        // No frame has run yet: the path is there as soon as the destination is set.
        Assert.Equal(4, guest.Agent.RemainingDistance);
    }

    [Fact]
    public void The_eye_lifts_the_fog_up_to_the_fence_and_what_it_leaves_is_remembered()
    {
        Vector3 here = new(-4, 0, 0), beyond = new(4, 0, 0);
        _ground.Eye = _game.Scenes.Current.Child("Eye", here);
        _game.Run(seconds: 0.1f);
        // After a tenth of a second the fog is still lifting, so the value lies between dark and
        // 255.
        Assert.InRange(FogAt(here).Now, 60, 130);
        _game.Run(seconds: 1);
        Assert.Equal(((255, 255), (0, 0)), (FogAt(here), FogAt(beyond)));
        // A quarter of the way round the ring points east. From x = -4 the sight ends at the
        // fence's far face, 0.2, so the fence itself is seen too.
        Assert.Equal(4.2f, _ground.Sight.Distances[SightRing.Directions / 4], 0.01f);

        _gate.IsEnabled = false;
        _game.Run(seconds: 1);
        Assert.True(_ground.Sight.Sees(beyond) && _ground.Fog.IsExplored(beyond));
        // The line from the eye to this point crosses the fence at z = 4, well outside the gate.
        Assert.False(_ground.Fog.IsExplored(new(2, 0, 6)));

        _ground.Eye.Position = new(11, 0, 11);
        _game.Run(seconds: 1);
        Assert.Equal((255, 0), FogAt(here));
    }

    [Fact]
    public void Walking_and_looking_make_no_garbage()
    {
        _gate.IsEnabled = false;
        Walker hero = AddWalker(2, 2), pet = AddWalker(-9, 9);
        _ground.Eye = hero.Object;
        Action walk = () =>
        {
            hero.Agent.SetVelocity(new(0.5f, 0, 1));
            pet.Agent.SetDestination(hero.Position);
        };
        // A first second lets buffers grow and code be compiled, so that the measurement sees the
        // steady state. Its limit of 2000 bytes is for all three seconds together.
        EveryFrame(seconds: 1, walk);

        Assert.InRange(Garbage.BytesOf(() => EveryFrame(seconds: 3, walk)), 0, 2000);
    }

    (int Ever, int Now) FogAt(Vector3 point)
    {
        Fog fog = _ground.Fog;
        Vector2 cell = (new Vector2(point.X, point.Z) - fog.Area.Min) / fog.CellSize;
        // Cells lie row by row with two bytes each: first what has ever been seen, then what is
        // seen now. The point must lie inside the fog's area.
        int index = 2 * ((int)cell.X + ((int)cell.Y * fog.Width));
        return (fog.Pixels[index], fog.Pixels[index + 1]);
    }

    void EveryFrame(float seconds, Action act)
    {
        // A remainder costs a whole frame more: 1.5 seconds at a step of 0.4 run four frames.
        for (int frame = 0; frame < seconds / _game.Step; frame++)
        {
            act();
            _game.RunFrame();
        }
    }

    Body AddFence(float z, float length) =>
        _game.Scenes.Current.Child("Fence", at: new(0, 0, z)).Add<Body>(body => (body.IsSolid, body.Size) = (true, new(0.4f, 2, length)));

    Walker AddWalker(float x, float z) => _game.Scenes.Current.Child("Walker", at: new(x, 0, z)).Add<Walker>();
}
