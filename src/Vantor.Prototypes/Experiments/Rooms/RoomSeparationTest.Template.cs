using Vantor.Interface.Kit;
using Vantor.Prototypes.Experiments.Physics;

namespace Vantor.Prototypes.Experiments.Rooms;

partial class RoomSeparationTest
{
    public static readonly Template<RoomSeparationTest> Template = new("RoomSeparationTest", test =>
    {
        (test._rooms, test._radius) = (60, 25);   // in a much smaller disc the rooms may never come to rest
        test._physics = test.Object.Add<PlaneWorld>();
        test._camera = test.Object.AddFlatCamera(height: 2 * test._radius);
        new SidePanel("Rooms pushed apart", test._label, test._stepButton, test._skipButton).ShowOn(test.Object);
    });

    static readonly Template<PlaneBody> RoomTemplate = new("Room", room =>
    {
        room.Mass = 1;   // by their areas, slivers get crushed between halls, and one run in ten never comes to rest
        room.Object.Add<BoxView>().Colour = Theme.Mana.WithAlpha(0.45f);
        room.Object.Add<RoomOutline>(outline => outline.Colour = Theme.Muted);
    });

    /// <summary>Of the triangles, the edge under test, and the tree.</summary>
    static readonly Colour[] LineColours = [Theme.Parchment, Theme.Gold, Theme.Good];

    readonly Label _label = new("", Style.Speech) { Name = "Phase" };
    readonly PushButton _stepButton = SidePanel.StepButton("Step"), _skipButton = new("Skip");
    PlaneWorld _physics = null!;   // set by the template, like the rest
    Camera _camera = null!;
    int _rooms;
    float _radius;
}
