using Vantor.Interface.Kit;
using Vantor.Prototypes.Experiments.Navigation;
using Vantor.Prototypes.Experiments.Physics;
using static Vantor.LevelGenerator.LevelGraphNode;

namespace Vantor.Prototypes.Experiments.Rooms;

partial class RoomTest_Main
{
    const float ViewMargin = 8, SmallestView = 40, RodWidth = 0.3f;

    public static readonly Template<RoomTest_Main> Template = new("RoomTest", test =>
    {
        (test.GraphSeed, test.LayoutSeed) = (1, 1);
        test._physics = test.Object.Add<PlaneWorld>();
        test._camera = test.Object.AddFlatCamera(SmallestView);
        new SidePanel(
            "Rooms on rods",
            Explain(Key.Space, "Place the next room; after the last, shorten the rods of one"),
            Explain(Key.Down, "Vary circles and rods, and let the physics run"),
            Explain(Key.Up, "Settle, stop, and round to whole units"),
            Explain(Key.Right, "Shake"),
            Explain(Key.Left, "Log the rods that cross"),
            Explain(Key.Tab, "Kick, and tie the exit to the start with a spring"),
            Explain(Key.R, "Fit the circles around the rooms")).ShowOn(test.Object);
    });

    static readonly Template<PlaneBody> RoomTemplate = new("Room", room =>
    {
        (room.Radius, room.Mass, room.Damping) = (0.5f, 1, 1);
        room.Object.Add<BoxView>();
        room.Object.Add<RoomOutline>(outline => outline.Colour = Theme.Parchment);
        room.Object.Add<DistanceJointGizmoDrawer>(rods => rods.LineWidth = RodWidth);
    });

    PlaneWorld _physics = null!;   // set by the template, like the next
    Camera _camera = null!;

    protected override void OnLateUpdate()
    {
        Area view = default;
        foreach (PlaneBody room in _rooms)
            view = view.With(room.Position.AsVector2());
        _camera.FitTo(view.Grow(ViewMargin));
        _camera.FlatHeight = MathF.Max(SmallestView, _camera.FlatHeight!.Value);
    }

    static Row Explain(Key key, string action) => new()
    {
        Spacing = Theme.Near,
        Children =
        {
            new Panel { Width = 84, Children = { new KeyCap(key) { Anchor = Anchor.Left } } },
            new Label(action, Style.Small) { Grow = 1 },
        },
    };

    static Colour ColourOf(NodeType type) =>
        (type switch { NodeType.Start => Theme.Good, NodeType.End => Theme.Bad, _ => Theme.Mana }).WithAlpha(0.55f);
}
