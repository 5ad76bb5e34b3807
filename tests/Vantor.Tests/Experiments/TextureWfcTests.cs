/*
 * Checks the tile solver from three sides: through the buttons and pictures of its scene, through
 * the constraints that force a corridor open, and through random small puzzles. Tiles are numbered
 * by their open sides, so the expected neighbours and corridors follow from bit tests. For the
 * puzzles an exhaustive search decides whether a solution exists, and the solver has to agree with
 * it.
 */
using Vantor.LevelGenerator.Layout;
using Vantor.Prototypes.Experiments.Tiles;
using Vantor.Prototypes.Experiments.Tiles.Solver;

namespace Vantor.Tests.Experiments;

public sealed class TextureWfcTests() : ExperimentTest("TextureWfcTest")
{
    /// <summary>A tile's number has one bit for each open side.</summary>
    const int North = 1, South = 2, East = 4, West = 8;

    /// <summary>
    /// Read and decoded again on each access. The place in the list is the tile's number, so the
    /// first tile has no open side.
    /// </summary>
    Bitmap[] Tiles => [.. Game.Assets.List("TileSets").Select(file => Game.Assets.Decode(file, Bitmap.Read))];

    [Fact]
    public void The_inspector_shows_what_fits_on_each_side()
    {
        // The second click replaces the first choice, so what is shown belongs to the tile that is
        // open to the north alone.
        Click($"Source {South}", $"Source {North}");

        // An open side needs an open one opposite, so tiles with an open south fit above. The
        // chosen tile's east is closed, so to the east fit those with a closed west.
        Assert.Equal(Enumerable.Range(0, 16).Where(tile => (tile & South) != 0).Select(tile => $"Tile {tile}"), Shown("North"));
        Assert.Equal(Enumerable.Range(0, 16).Where(tile => (tile & West) == 0).Select(tile => $"Tile {tile}"), Shown("East"));

        IEnumerable<string> Shown(string side) => Named<Grid>(side).Children.Select(image => image.Name);
    }

    [Fact]
    public void The_grid_is_shown_with_its_corridor_then_solved_and_then_all_begins_again()
    {
        Bitmap result = Named<Picture>("Result").Bitmap!;

        Click("Run");
        // A tile is 9 pixels wide, and the entrance is in column 4: its middle three pixels are
        // 39, 40 and 41 in the top row.
        Assert.Equal([(4 * 9) + 3, (4 * 9) + 4, (4 * 9) + 5], Enumerable.Range(0, result.Width).Where(x => result[x, 0] == Colour.White));
        Assert.Equal(Colour.Clear, result[(12 * 9) + 4, (5 * 9) + 4]);
        Assert.Equal(128, result[8, 4].Red);   // the corner's east side may be open or not

        Click("Run");
        // Solved means that no grey or clear pixel is left, just opaque black or white.
        Assert.All(result.Pixels.Chunk(4), pixel => Assert.True(pixel is [0, 0, 0, 255] or [255, 255, 255, 255]));

        Click("Run");
        Assert.Equal((true, false), (Named<Grid>("Inspector").IsActive, Named<Picture>("Result").IsActive));
    }

    /// <summary>
    /// An entrance of -1 is left out. In the first two cases the way comes down column 2 from the
    /// top row 7 to row 4, goes east to column 4 and then down to row 0. So 2,4 to 2,7 and 4,0 to
    /// 4,3 are open to the north, and 2,4 and 3,4 to the east. Without entrances no cell is forced.
    /// </summary>
    [Theory]
    [InlineData(2, 4, -1, -1, North, "2,4 2,5 2,6 2,7 4,0 4,1 4,2 4,3")]
    [InlineData(2, 4, -1, -1, East, "2,4 3,4")]
    [InlineData(-1, 5, 6, 1, North, "5,0 5,1 5,2 5,3 5,4 5,5")]
    [InlineData(-1, 5, 6, 1, East, "0,1 1,1 2,1 3,1 4,1 5,6 6,6 7,6")]
    [InlineData(-1, -1, -1, -1, North | South | East | West, "")]
    public void A_corridor_forces_just_its_own_cells_open(int north, int south, int east, int west, int side, string expected)
    {
        var solver = new TextureWfcSolver(Tiles, 8, 8, new(1));

        solver.AddRoomConstraints(north, south, east, west);

        // A cell is forced open on a side if all tiles still possible there are open on it. The
        // solver numbers cells row by row: 3,4 is 4 * 8 + 3 = 35.
        IEnumerable<GridPoint> open = new GridRect(0, 0, 8, 8).Cells()
            .Where(cell => solver.Propagator.GetPossibleTiles((cell.Y * 8) + cell.X).All(tile => ((int)tile.Value & side) != 0));
        Assert.Equal(expected, string.Join(' ', open.Select(cell => $"{cell.X},{cell.Y}")));
    }

    [Fact]
    public void Tiles_without_an_opening_allow_no_entrance()
    {
        // Just tile 0, which is closed all round.
        var solver = new TextureWfcSolver(Tiles[..1], 4, 4, new(1));

        Exception error = Assert.Throws<InvalidOperationException>(() => solver.AddRoomConstraints(1, -1, -1, -1));

        // The north entrance is in the top row, which is row 3 in a grid of 4.
        Assert.Equal("Contradiction while applying constraint at 1, 3 (North) removePath=False", error.Message);
    }

    [Fact]
    public void The_solver_finds_a_way_exactly_if_there_is_one()
    {
        HashSet<Resolution> outcomes = [];
        for (int seed = 0; seed < 300; seed++)
        {
            Random random = new(seed);
            // Four tiles with up to six random rules for each direction, on a grid of 3 by 3:
            // small enough to try every filling.
            Tile[] tiles = [.. Enumerable.Range(0, 4).Select(value => new Tile(value))];
            var model = new AdjacencyModel(tiles);
            for (int rule = 0; rule < 12; rule++)
                model.AddAdjacency(tiles[random.Next(4)], tiles[random.Next(4)], rule % 2 == 0 ? GridPoint.Up : GridPoint.Right);
            var propagator = new TilePropagator(model, new(3, 3), random);

            Resolution outcome = propagator.Run();

            Assert.Equal(CanFill([]) ? Resolution.Decided : Resolution.Contradiction, outcome);
            // Looks at the result as it grows from one cell to nine. If the last tile fits each
            // time, all neighbours in the grid fit.
            if (outcome is Resolution.Decided)
                Assert.All(Enumerable.Range(1, 9), count => Assert.True(LastFits([.. Enumerable.Range(0, count).Select(Decided)])));
            outcomes.Add(outcome);

            Tile Decided(int cell) => propagator.GetPossibleTiles(cell).Single();

            // Tries the tiles cell by cell, goes back from a dead end, and succeeds as soon as
            // nine are laid.
            bool CanFill(Tile[] laid) => laid.Length == 9 || tiles.Any(tile => LastFits([.. laid, tile]) && CanFill([.. laid, tile]));

            // The first cell of a row has no left neighbour, and the first three cells have no row
            // before them. With five laid, the last is cell 4: it is checked against cell 3 beside
            // it and cell 1 in the row before.
            bool LastFits(Tile[] laid) => (laid.Length % 3 == 1 || model.IsAdjacent(laid[^2], laid[^1], GridPoint.Right))
                && (laid.Length <= 3 || model.IsAdjacent(laid[^4], laid[^1], GridPoint.Up));
        }
        // Both outcomes must have occurred, or one half of the comparison would have gone
        // untested.
        Assert.Equal(2, outcomes.Count);
    }
}
