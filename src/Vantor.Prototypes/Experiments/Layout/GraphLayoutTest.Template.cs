using Vantor.Gameplay.Models;
using Vantor.Interface.Kit;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;
using Vantor.Prototypes.Experiments.Navigation;

namespace Vantor.Prototypes.Experiments.Layout;

partial class GraphLayoutTest
{
    /// <summary>The crypt's floors and walls are made for cells of five metres.</summary>
    const float ModelScale = UnitsPerCell / 5;

    // There is none for five by five, so that plain floors show too.
    public static readonly Template<GraphLayoutTest> Template = new("GraphLayoutTest", test => test._roomSpecs.AddRange(
        Furnished("Braziers", 3, 3, new("brazier", -1.5f, -1.5f), new("brazier", 1.5f, 1.5f)),
        Furnished("Crystals", 3, 3, new("crystal_blue", -1.5f, 1.5f), new("crystal_violet", 1.5f, -1.5f)),
        Furnished("Pillars", 3, 5, new("pillar", -1.5f, -4.5f), new("pillar", 1.5f, -4.5f), new("brazier", -1.5f, 4.5f), new("brazier", 1.5f, 4.5f)),
        Furnished("Tombs", 3, 5, new("tomb", 0, -3.5f), new("tomb", 0, 3.5f), new("candles", 1.5f, 0))));

    static readonly Colour FloorColour = Theme.Violet, DoorColour = Theme.Gold;

    readonly List<RoomSpec> _roomSpecs = [];

    /// <summary>A walled room around its middle. That and the cells along the walls must stay free.</summary>
    static RoomSpec Furnished(string name, int width, int height, params RoomThing[] things) =>
        new(width, height, new Template<HandMadeRoom>(name, room => Furnish(room.Object, width, height, things)));

    static void Furnish(SceneObject room, int width, int height, RoomThing[] things)
    {
        SceneObject floor = room.Child("Floor");
        GridRect cells = new(0, 0, width, height);
        floor.Scale = new(width * UnitsPerCell, 1, height * UnitsPerCell);
        NavigationSurface.AddFloor(floor, width: 1);
        foreach (GridPoint cell in cells.Cells())
            room.AddScenery($"crypt_floor_{1 + ((cell.X + (2 * cell.Y)) % 3)}", Place(cell.Middle()), scale: ModelScale);
        foreach ((GridPoint tile, GridPoint direction) in cells.Outline())
        {
            Model wall = room.AddScenery("crypt_wall_low", Place(tile.EdgeMiddle(direction)), turn: direction.X == 0 ? 0 : 90);
            wall.Scale = new(ModelScale, 2, 1);
            wall.Add<RemovableWall>();
        }
        foreach (RoomThing thing in things)
            room.AddScenery(thing.Model, new(thing.X, thing.Y, thing.Z), thing.Turn, thing.Scale);

        Vector3 Place(Vector2 point) => ((point - cells.Center) * UnitsPerCell).Raised();
    }

    /// <summary>A hand-made room for one size in cells, three of its own units to a cell. Its walls are <see cref="RemovableWall"/>s.</summary>
    public sealed record RoomSpec(int Width, int Height, Template Template);

    sealed class HandMadeRoom : Component;
}
