/*
 * Checks the navigation mesh against positions worked out by hand in a hall of 20 by 20 metres,
 * and against brute force and repeated queries in random warrens. xUnit makes a new instance for
 * each test case, so what one does to _hall never reaches another. Ground ends Radius short of
 * floor edges and obstacles, which is where expected values such as 9.6 and 0.9 come from.
 * FindPath writes into the WalkPath it is handed, so _path must be read before the next call.
 */
namespace Engine.Tests;

public class NavigationMeshTests
{
    const float Radius = 0.4f;

    /// <summary>
    /// Spans the hall along x and so cuts it in two. Its faces at z = -0.5 and 0.5 keep walkers
    /// another 0.4 away, at -0.9 and 0.9.
    /// </summary>
    static readonly Footprint Bar = Footprint.Box(new(0, 0, 0), 20, 1);

    readonly NavigationMesh _hall = new(Radius, [new(new(-10, -10), new(10, 10))], []);
    readonly WalkPath _path = new();

    [Fact]
    public void A_way_across_a_barrier_ends_before_it_until_the_barrier_goes()
    {
        _hall.Add(Bar);
        _hall.FindPath(new(3, 0, -6), new(3, 0, 6), _path);
        Assert.True(_path.IsPartial);
        Assert.Equal(-0.9f, _path.Points[^1].Z, 0.002f);

        _hall.Remove(Bar);
        _hall.FindPath(new(3, 0, -6), new(3, 0, 6), _path);
        Assert.False(_path.IsPartial);
        Assert.Equal([new(3, 0, -6), new(3, 0, 6)], _path.Points);
    }

    [Fact]
    public void The_nearest_ground_can_be_limited_by_distance_and_by_connection()
    {
        _hall.Add(Bar);
        // Lies inside the bar's margin: ground is 0.7 away to the north and 1.1 to the south. The
        // plain search takes the north, a start at z = -5 forces the south, and a limit of 0.5
        // leaves nothing.
        Vector3 inside = new(2, 0, 0.2f);

        Assert.Equal(0.9f, _hall.FindNearest(inside)!.Value.Z, 0.002f);
        Assert.Equal(-0.9f, _hall.FindNearest(inside, reachableFrom: new(0, 0, -5))!.Value.Z, 0.002f);
        Assert.Null(_hall.FindNearest(inside, within: 0.5f));
        Assert.Null(_hall.FindNearest(new(float.NaN)));
        Assert.Equal(9.6f, _hall.FindNearest(new(80, 0, 5))!.Value.X, 0.002f);
    }

    [Theory]
    [InlineData(25)]
    [InlineData(-25)]
    public void Scenery_far_beyond_the_floor_makes_no_ground_in_between(float z)
    {
        // The disc begins 13 metres beyond the floor's edge, so a corner outside Bounds would be
        // ground that no floor carries.
        _hall.Add(Footprint.Disc(new(0, 0, z), 2));

        Assert.All(_hall.Polygons.SelectMany(corners => corners), corner => Assert.True(_hall.Bounds.Contains(corner), $"{corner}"));
    }

    [Fact]
    public void An_obstacle_far_outside_makes_no_ground_there()
    {
        var tree = Footprint.Box(new(0, 0, 30), 1, 1);

        _hall.Add(tree);
        Assert.Equal(9.6f, _hall.FindNearest(new(0, 0, 25))!.Value.Z, 0.002f);

        _hall.Remove(tree);
        Assert.Equal(9.6f, _hall.FindNearest(new(0, 0, 25))!.Value.Z, 0.002f);
    }

    [Fact]
    public void Nobody_is_caught_in_the_tip_of_a_sharp_corner()
    {
        // The post keeps walkers 0.3 + 0.4 = 0.7 from its middle. Its margin therefore ends
        // between z = -10 and about -9.5, and the fine steps take it across the ground's edge at
        // -9.6, where the sharpest tips arise.
        for (float z = -9.3f; z < -8.8f; z += 0.001f)
        {
            var mesh = new NavigationMesh(Radius, [new(new(-10, -10), new(10, 10))], [Footprint.Disc(new(1.3f, 0, z), 0.3f)]);
            foreach (Vector2 corner in mesh.Polygons.SelectMany(corners => corners))
            {
                // Starts from the corners themselves, because a sliver cut off from the rest of
                // the ground would show there as a partial path.
                mesh.FindPath(corner.Raised(), Vector3.Zero, _path);
                Assert.False(_path.IsPartial, $"At {corner}, beside a post at {z}.");
            }
        }
    }

    [Fact]
    public void Floors_that_touch_are_one_ground_and_their_edges_are_walls()
    {
        // The floors share the edge x = 5 from z = 10 to 15, which leaves an inner corner at (5,
        // 10) for the way to bend round.
        NavigationMesh bend = new(Radius, [new(new(0, 0), new(5, 15)), new(new(5, 10), new(15, 15))], []);

        bend.FindPath(new(2, 0, 1), new(14, 0, 12), _path);

        Assert.False(_path.IsPartial);
        Assert.All(_path.Points.Skip(1).SkipLast(1), corner => Assert.InRange(Vector3.Distance(corner, new(5, 0, 10)), Radius, 0.45f));
        // This line runs along z = 1, where the first floor ends at x = 5, so it is stopped at 5 -
        // 0.4 = 4.6.
        Assert.False(bend.CanWalkStraight(new(2, 0, 1), new(14, 0, 1), out Vector3 hit));
        Assert.Equal(4.6f, hit.X, 0.01f);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 6)]
    [InlineData(3, 20)]
    public void Every_way_through_a_warren_is_free_and_arrives(int seed, int clutter)
    {
        Warren warren = new(seed, rooms: 5, clutter);
        NavigationMesh mesh = new(Radius, warren.Floors, warren.Obstacles);
        for (int trip = 0; trip < 300; trip++)
        {
            Vector3 from = warren.Anywhere(), to = warren.Anywhere();
            mesh.FindPath(from, to, _path);

            // Either point may lie in a wall or clutter, so the end is compared with the nearest
            // ground connected to the start, not with the goal itself.
            Assert.Equal(mesh.FindNearest(to, reachableFrom: from), _path.Points[^1]);
            Assert.All(_path.Points.Zip(_path.Points.Skip(1)), leg => Assert.True(mesh.CanWalkStraight(leg.First, leg.Second, out _)));
        }
    }

    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    public void No_detour_over_any_corners_is_shorter_than_the_way_found(int seed)
    {
        Warren warren = new(seed, rooms: 2, clutterPerRoom: 4);
        NavigationMesh mesh = new(Radius, warren.Floors, warren.Obstacles);
        Vector3 start = mesh.FindNearest(warren.Anywhere())!.Value;

        Dictionary<Vector3, float> shortest = TryEveryLine(mesh, start);

        // Keeps the loop below from passing on an almost empty result.
        Assert.True(shortest.Count > 100);
        foreach ((Vector3 goal, float length) in shortest)
        {
            mesh.FindPath(start, goal, _path);
            Assert.Equal(length, _path.Length, 0.02f);
        }
    }

    [Fact]
    public void Doors_that_closed_and_opened_leave_the_ground_as_if_built_so()
    {
        Warren warren = new(seed: 6, rooms: 4, clutterPerRoom: 4);
        NavigationMesh used = new(Radius, warren.Floors, [.. warren.Obstacles, .. warren.Doors]);
        // Four by four rooms have 24 inner walls and as many doors. Eighteen are opened one by one
        // and the first six stay shut, as in the fresh mesh.
        foreach (Footprint door in warren.Doors.Skip(6))
        {
            used.Remove(door);
            // A query after each removal makes the mesh answer in every state on the way, not just
            // in the last.
            used.FindNearest(warren.Anywhere());
        }
        NavigationMesh fresh = new(Radius, warren.Floors, [.. warren.Obstacles, .. warren.Doors.Take(6)]);

        WalkPath expected = new();
        for (int trip = 0; trip < 60; trip++)
        {
            Vector3 from = warren.Anywhere(), to = warren.Anywhere();
            used.FindPath(from, to, _path);
            fresh.FindPath(from, to, expected);
            Assert.Equal(expected.Length, _path.Length, 0.001f);
        }
    }

    [Theory]
    [InlineData(7, 10)]
    [InlineData(8, 60)]
    public void A_hurrying_crowd_arrives_and_nobody_is_pushed_into_an_obstacle(int seed, int framesPerSecond)
    {
        Warren warren = new(seed, rooms: 3, clutterPerRoom: 12);
        NavigationMesh mesh = new(Radius, warren.Floors, warren.Obstacles);
        Crowd crowd = new(mesh);
        List<Agent> agents = [.. Enumerable.Range(0, 6).Select(_ => new Agent { Speed = 8, Position = mesh.FindNearest(warren.Anywhere())!.Value })];
        agents.ForEach(crowd.Add);

        for (int trip = 0; trip < 10; trip++)
        {
            agents.ForEach(agent => agent.SetDestination(warren.Anywhere()));
            for (int frame = 0; agents.Exists(agent => agent.HasPath); frame++)
            {
                crowd.Update(1f / framesPerSecond);
                // The limit is 30 simulated seconds per trip, whatever the frame rate.
                Assert.True(frame < 30 * framesPerSecond, "Somebody is stuck.");
                // At 10 frames per second an agent of speed 8 covers up to 0.8 metres at once, so
                // a step that overshoots the ground by more than 0.03 shows here.
                Assert.All(agents, agent => Assert.NotNull(mesh.FindNearest(agent.Position, within: 0.03f)));
            }
        }
    }

    /// <summary>The distance to every corner of the ground, by brute force.</summary>
    static Dictionary<Vector3, float> TryEveryLine(NavigationMesh mesh, Vector3 start)
    {
        Dictionary<Vector3, float> settled = [];
        // Polygons can share corners, and ToDictionary throws on a repeated key, hence Distinct.
        var open = mesh.Polygons.SelectMany(corners => corners).Distinct().ToDictionary(at => new Vector3(at.X, 0, at.Y), _ => float.MaxValue);
        open[start] = 0;
        // Dijkstra's method: the nearest open corner is final, since no leg has a negative length.
        // The pattern stops matching once the least distance is still float.MaxValue, so corners
        // that cannot be reached are left out of the result.
        while (open.Count > 0 && open.MinBy(each => each.Value) is (var here, < float.MaxValue and var walked))
        {
            settled[here] = walked;
            open.Remove(here);
            // ToList completes the query before the loop writes to the dictionary it reads from.
            foreach (Vector3 there in open.Keys.Where(there => mesh.CanWalkStraight(here, there, out _)).ToList())
                open[there] = MathF.Min(open[there], walked + Vector3.Distance(here, there));
        }
        return settled;
    }
}
