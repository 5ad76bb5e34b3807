using Vantor.LevelGenerator;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;
using Vantor.Prototypes;

namespace Vantor.Tests.LevelGenerator.Layout;

public sealed class LayoutTests : IDisposable
{
    static readonly LevelLayoutSpec Spec = new()
    {
        SpaceBetweenRoomsMin = 2, SpaceBetweenRoomsMax = 4, FreeformRoomSpawnChance = 0,
        TemplateRooms = [new(4, 5, MaxCount: 0, "hall"), new(3, 3, MaxCount: 2, "cell")],
    };

    readonly HeadlessGame _game = Game.Headless(TestScenes.Setup);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(GridRotation.None, 2, 1, 1, 0)]
    [InlineData(GridRotation.Clockwise90, 1, 0, 0, -1)]
    [InlineData(GridRotation.Clockwise180, 0, 0, -1, 0)]
    [InlineData(GridRotation.Clockwise270, 0, 2, 0, 1)]
    public void AnExitTurnsWithItsRoom(GridRotation turn, int x, int y, int outX, int outY)
    {
        var room = new CustomRoom { Name = "", RoomSizeGrid = new(3, 2), Exits = [new(new(2, 1), GridPoint.Right)] };

        Assert.Equal((new(x, y), new(outX, outY), room.Exits[0]), room.GetExitPositionsGrid(turn)[0]);
    }

    [Theory]
    [InlineData(0, 2, 2, 0, true)]
    [InlineData(1, 1, 2, 0, false)]
    [InlineData(1, 1, 3, 3, false)]
    [InlineData(0, 5, 5, 0, false)]
    public void LinesCrossOnlyInTheirInsides(float x1, float y1, float x2, float y2, bool cross) =>
        Assert.Equal(cross, Crossings.DoLineSegmentsIntersect(new(0, 0), new(2, 2), new(x1, y1), new(x2, y2)));

    [Theory]
    [InlineData(3, "2,1 3,1")]
    [InlineData(5, "2,1 3,1 4,1 5,1")]
    public void ACorridorRunsStraightBetweenTheMiddlesOfWalls(int secondAt, string cells) =>
        Assert.Equal(cells, string.Join(' ', Dig(new(0, 0, 3, 3), new(secondAt, 0, secondAt + 3, 3))!.Select(cell => $"{cell.X},{cell.Y}")));

    [Fact]
    public void ACorridorGoesAroundWhatIsInTheWayButNotEndlesslyFar()
    {
        GridRect from = new(0, 0, 3, 3), to = new(8, 0, 11, 3), rock = new(5, -1, 6, 4);

        Assert.DoesNotContain(Dig(from, to, rock)!, rock.Contains);
        Assert.Null(Dig(from, to, rock with { MinY = -30, MaxY = 30 }));
    }

    [Fact]
    public void AnExitNextToTheStartFindsItsPlaceAtOnce()
    {
        for (int seed = 0; seed < 10; seed++)
            Assert.NotEmpty(new LevelLayoutGenerator3(Sketch.Graph("start end", "start a b"), Spec, seed).GenerateDungeonLayout(1));
    }

    [Fact]
    public void SmallRoomsComeFirstUntilTheyAreUsedUp()
    {
        var rooms = LayoutRoomProcessor.Place(Sketch.Graph("start a b end"), new(1), Spec);

        Assert.Equal(["cell", "cell", "hall", "hall"], rooms.Values.Select(room => room.Template!.Name));
    }

    [Fact]
    public void RoomsWithoutATemplateGiveNoLayout()
    {
        _game.Tolerated = ["failed with exception"];
        LevelLayoutSpec freeform = Spec with { FreeformRoomSpawnChance = 1, RoomSizeMin = 3, RoomSizeMax = 5 };

        Assert.Empty(new LevelLayoutGenerator3(Sketch.Graph("start a end"), freeform, 1).GenerateDungeonLayout(2));
    }

    [Fact]
    public void ACustomRoomIsEnteredAndLeftOnlyAsItIntends()
    {
        _game.Tolerated = LevelOrder.RetryMessages;
        CustomRoomExit entrance = new(new(1, 0), GridPoint.Down) { IntendedDirection = CustomRoomExit.Intent.TowardsStart };
        CustomRoomExit exit = new(new(2, 3), GridPoint.Right) { IntendedDirection = CustomRoomExit.Intent.AwayFromStart };
        var arena = new CustomRoom
        {
            Name = "arena", RoomSizeGrid = new(3, 4), Exits = [exit, entrance], SelectionConditions = new() { SpecificMinimumUsedAreaSize = true },
        };

        for (int seed = 0; seed < 10; seed++)
        {
            var rooms = new LevelLayoutGenerator3(Sketch.Graph("start fork way end", "fork side"), Spec with { CustomRooms = [new(arena)] }, seed)
                .GenerateDungeonLayout(15);

            Assert.Equal(["side", "way"], rooms.Where(room => room.Template?.Custom == arena).Select(room => room.Name).Order());
            DungeonRoom way = rooms.Single(room => room.Name == "way");
            Assert.All(way.CustomExits(), own => Assert.Contains(way.Exits, used =>
                used.Tile == own.Tile && used.Direction == own.Direction && (used.LeadsTo == way.ParentRoom) == (own.Exit == entrance)));
        }
    }

    static List<GridPoint>? Dig(GridRect from, GridRect to, GridRect rock = default) => CorridorSearch.FindPath(
        Doors(from), [.. Doors(to)], cell => from.Contains(cell) || to.Contains(cell) || rock.Contains(cell), Spec);

    static IEnumerable<DoorOption> Doors(GridRect rect) => DoorOption.GetPotentialExits(new("", rect) { Node = new() }, Spec);
}
