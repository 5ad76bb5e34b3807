using CorvaneCore.TestScene;
using Vantor.Interface.Kit;
using Vantor.Prototypes.Experiments.Physics;

namespace Vantor.Prototypes.Experiments.Navigation;

/// <summary>A ground that is built while the game runs, and joints that can be seen.</summary>
static class NavigationScenes
{
    const float JointLength = 2.5f;

    public static IEnumerable<TestScene> All => [new(nameof(NavController), CrossTiles), new(nameof(DistanceJointGizmoDrawer), SwingWeights)];

    static void CrossTiles(Scene scene)
    {
        scene.Add<Atmosphere>(air => air.Mood = Mood.Studio);
        scene.Add<NavigationSurface>();
        scene.Create(NavController.Template, at: new(-2, 0, 5));
        scene.AddCamera(focus: new(1.5f, 0, 0.6f), distance: 15, pitch: 55).Background = Theme.Night;
        scene.AddHint("Nine tiles become one ground, and the agent walks to the middle one.");
    }

    static void SwingWeights(Scene scene)
    {
        scene.Add<PlaneWorld>(world => world.StepsByItself = true);
        PlaneBody hub = AddBox(scene, "Hub", Vector3.Zero, Theme.Parchment);
        hub.IsFrozen = true;
        Swing(AddBox(scene, "East", new(JointLength, 0, 0), Theme.Mana), impulse: new(0, 0.6f));
        Swing(AddBox(scene, "South", new(0, -JointLength, 0), Theme.Health), impulse: new(0.6f, 0));
        hub.Object.Add<DistanceJointGizmoDrawer>();

        scene.AddFlatCamera(height: 8);
        scene.AddHint("The box in the middle has two distance joints, and each is drawn as a yellow line.");

        void Swing(PlaneBody weight, Vector2 impulse)
        {
            hub.Object.Add<DistanceJoint>(joint => (joint.ConnectedBody, joint.Distance) = (weight, JointLength));
            weight.ApplyImpulse(impulse);
        }
    }

    static PlaneBody AddBox(Scene scene, string name, Vector3 at, Colour colour)
    {
        SceneObject box = scene.Child(name, at);
        box.Scale = new(0.6f);
        box.Add<BoxView>(view => view.Colour = colour);
        return box.Add<PlaneBody>();
    }
}
