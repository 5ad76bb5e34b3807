/*
 * Runs the navigation and joint prototypes for some seconds and checks the outcome: where an agent
 * stops, which floors the ground consists of, and where lines are drawn. The agent is tested both
 * with a ground from the start and with one that is built later.
 */
using CorvaneCore.TestScene;
using Vantor.Prototypes;
using Vantor.Prototypes.Experiments.Navigation;
using Vantor.Prototypes.Experiments.Physics;

namespace Vantor.Tests.Experiments;

public class NavigationSceneTests
{
    [Fact]
    public void The_agent_crosses_nine_tiles_that_make_one_ground()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening(nameof(NavController)));

        game.Run(seconds: 5);

        IReadOnlyCollection<Area> tiles = game.World.Find<Ground>()!.Floors;
        // The box around the nine floors reaches from -3 to 6, which is 9 metres a side and fits
        // three rows of three tiles.
        Assert.Equal((9, new Area(new(-3), new(6))), (tiles.Count, Area.Around(tiles)));
        Assert.InRange(Vector3.Distance(new(2, 0, 2), game.World.Find<NavController>()!.Position), 0, 0.01f);
    }

    [Fact]
    public void Without_a_surface_the_agent_waits_for_one()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        NavController agent = game.Scenes.Current.Create(NavController.Template);
        game.Run(seconds: 1);
        // With no ground in the world the agent must stay where it was created, and without a
        // fault.
        Assert.Equal((null, Vector3.Zero), (game.World.Find<Ground>(), agent.Position));

        // The agent isn't told of the new ground. It has to notice it and set off by itself.
        game.Scenes.Current.Add<NavigationSurface>().Build();

        game.RunUntil(() => Vector3.Distance(new(2, 0, 2), agent.Position) < 0.01f);
    }

    [Fact]
    public void Each_joint_has_a_line_that_follows_its_body()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening(nameof(DistanceJointGizmoDrawer)));

        game.Run(seconds: 1);

        SceneObject hub = game.World.Find<DistanceJointGizmoDrawer>()!.Object;
        // The expected lines are built from the joints, from the hub to the connected body. Lines
        // and joints are compared in the order in which they are found, so both must be listed
        // alike.
        List<Vector3>[] joints = [.. hub.FindAll<DistanceJoint>().Select(joint => new List<Vector3> { hub.Position, joint.ConnectedBody.Position })];
        Assert.Equal(2, joints.Length);
        Assert.Equal(joints, hub.FindAll<LineView>().Select(line => line.Points));
    }
}
