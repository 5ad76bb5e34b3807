/*
 * Sends one agent on sixty random trips through a grown level and, after each, pushes it blindly
 * in a random direction. The agent is never put back, so a trip starts wherever the last push
 * ended, and any escape from the mesh would spoil the rest.
 */
using Vantor.Prototypes;
using Vantor.Prototypes.Places;

namespace Vantor.Tests.Gameplay.Avatars;

/// <summary>Walking where the walls, posts and clutter are those of real levels.</summary>
public class LevelWalkTests
{
    [Theory]
    [InlineData("Crypt_Large")]
    [InlineData("Forest_Large")]
    public void Every_walk_arrives_and_no_steering_gets_through_or_into_anything(string spec)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        SampleLevels.Order(spec).Grow(100)!.Enter(game.Scenes.Current);
        NavigationMesh mesh = game.World.Find<Ground>()!.Mesh;
        // A fixed seed repeats the same trips, so a failure can be reproduced.
        var random = new Random(1);
        Vector3 start = mesh.FindNearest(Vector3.Zero)!.Value;
        var hero = new Agent { Position = start, Speed = 8 };
        var crowd = new Crowd(mesh);
        crowd.Add(hero);

        for (int trip = 0; trip < 60; trip++)
        {
            // May fall inside a wall or outside the rooms; the agent must then stop at the nearest
            // point reachable from the start.
            Vector3 goal = (mesh.Bounds.Min + (mesh.Bounds.Size * new Vector2(random.NextSingle(), random.NextSingle()))).Raised();
            hero.SetDestination(goal);
            // The limit ends the loop for a walker that never arrives, and the comparison below
            // then fails.
            for (int frame = 0; frame < 5000 && hero.HasPath; frame++)
                crowd.Update(1 / 30f);
            Assert.Equal(mesh.FindNearest(goal, reachableFrom: start), hero.Position);

            Vector3 push = GroundPlane.Heading(random.NextSingle() * MathF.Tau).Raised() * hero.Speed;
            for (int frame = 0; frame < 60; frame++)
            {
                Vector3 before = hero.Position;
                hero.SetVelocity(push);
                crowd.Update(1 / 30f);
                // At speed 8 a step is 8 / 30, about 0.267, and up to 0.293 is accepted.
                Assert.InRange(Vector3.Distance(before, hero.Position), 0, 1.1f * hero.Speed / 30);   // a step round a corner may be 8 % longer
                Assert.NotNull(mesh.FindNearest(hero.Position, within: 0.01f, reachableFrom: start));
            }
        }
    }
}
