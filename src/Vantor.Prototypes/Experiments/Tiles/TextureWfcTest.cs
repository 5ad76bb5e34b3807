/*
 * Repeats one cycle for as long as the component runs: inspect which tiles fit, force a corridor,
 * solve, and show each stage. LoadTiles must come first, because it sets the tile size and creates
 * the bitmap that Draw overwrites in place. A tile is known throughout by its index in the source
 * textures, which the solver uses as the tile's value as well.
 */
using CorvaneCore.Logging;
using Vantor.Interface.Kit;
using Vantor.LevelGenerator.Layout;
using Vantor.Prototypes.Experiments.Tiles.Solver;

namespace Vantor.Prototypes.Experiments.Tiles;

/// <summary>Shows a <see cref="TextureWfcSolver"/> at work: which tiles fit together, the grid with a corridor, and the solved grid.</summary>
public sealed partial class TextureWfcTest : Component
{
    const string Folder = "TileSets";

    readonly ILogger _logger = LogManager.GetLogger<TextureWfcTest>();
    Bitmap[] _sourceTextures = [];
    Bitmap _resultTexture = null!;   // from the start
    int _tileWidth, _tileHeight;
    bool _pauseForInspection;

    /// <summary>In cells.</summary>
    public int CanvasWidth { get; set; }

    /// <summary>In cells.</summary>
    public int CanvasHeight { get; set; }

    (Grid Grid, GridPoint Direction)[] NeighbourGrids =>
        [(_northGrid, GridPoint.Up), (_southGrid, GridPoint.Down), (_eastGrid, GridPoint.Right), (_westGrid, GridPoint.Left)];

    protected override void OnStart() => Run(async token =>
    {
        _inspectToggle.IsOn = _pauseForInspection;
        // Flips toggle and flag together. Inspect reads the flag only between clicks, so switching
        // it off there takes effect after the next click on a tile or the button.
        _inspectToggle.Clicked += _ => _pauseForInspection = _inspectToggle.IsOn = !_inspectToggle.IsOn;
        LoadTiles();
        while (true)
            await ShowRun(token);
    });

    void LoadTiles()
    {
        _sourceTextures = [.. Game.Assets.List(Folder, "*.png").Select(file => Game.Assets.Decode(file, Bitmap.Read))];
        // The pattern wants exactly one distinct size, so an empty folder fails here just as mixed
        // sizes do.
        if (_sourceTextures.Select(texture => (texture.Width, texture.Height)).Distinct().ToList() is not [var size])
            throw new InvalidOperationException($"The folder '{Folder}' must hold tiles, all of one size.");
        (_tileWidth, _tileHeight) = size;
        // The nearest to a square that holds all tiles: ten of them give four columns.
        foreach ((Grid grid, _) in NeighbourGrids)
            grid.Columns = (int)Math.Ceiling(Math.Sqrt(_sourceTextures.Length));
        foreach ((int tile, Bitmap texture) in _sourceTextures.Index())
        {
            texture.IsPixelated = true;
            _sourceTilesGrid.Put(ImageOf(tile)).Name = $"Source {tile}";
        }
        _resultImage.Bitmap = _resultTexture = new(CanvasWidth * _tileWidth, CanvasHeight * _tileHeight) { IsPixelated = true };
    }

    async Task ShowRun(CancellationToken token)
    {
        var solver = new TextureWfcSolver(_sourceTextures, CanvasWidth, CanvasHeight, new Random());
        TilePropagator propagator = solver.Propagator;
        Draw(propagator, hideDefault: false);
        _resultImage.IsActive = _modelInspector.IsActive = _selectedTile.IsActive = false;
        await Inspect(propagator.Model, token);
        (_modelInspector.IsActive, _selectedTile.IsActive, _resultImage.IsActive) = (false, false, true);

        // On 16 by 12 cells the north entrance is column 4 and the south one column 8. Without
        // east or west entrances the solver joins them along row 6, half the height. It throws if
        // the tiles can't form this.
        solver.AddRoomConstraints(CanvasWidth / 4, CanvasWidth / 2, TextureWfcSolver.NoEntrance, TextureWfcSolver.NoEntrance);
        Draw(propagator, hideDefault: true);
        await _button.NextClick(token);

        _logger.LogTrace(propagator.Run());
        Draw(propagator, hideDefault: false);
        await _button.NextClick(token);
    }

    async Task Inspect(AdjacencyModel model, CancellationToken token)
    {
        // The pictures were added in the order of the textures and the button comes last, so the
        // index of a clicked picture is also its tile number.
        Element[] controls = [.. _sourceTilesGrid.Children.OfType<Picture>(), _button];
        while (_pauseForInspection)
        {
            (_button.Text, _modelInspector.IsActive) = ("Run", true);
            int clicked = await controls.FirstClicked(token);
            foreach ((Grid grid, _) in NeighbourGrids)
                grid.Children.Clear();
            if (controls[clicked] == _button)
                return;
            ShowNeighbours(model, clicked);
        }
    }

    void ShowNeighbours(AdjacencyModel model, int tile)
    {
        (_selectedTile.Bitmap, _selectedTile.IsActive) = (_sourceTextures[tile], true);
        foreach ((Grid grid, GridPoint direction) in NeighbourGrids)
        {
            // Fresh tiles work as keys here because tiles are compared by value, and the solver
            // numbers its own in the same way.
            foreach (int other in Enumerable.Range(0, _sourceTextures.Length).Where(other => model.IsAdjacent(new(tile), new(other), direction)))
                grid.Put(ImageOf(other));
        }
    }

    Picture ImageOf(int tile) => new() { Name = $"Tile {tile}", Bitmap = _sourceTextures[tile], Width = TileSide, Height = TileSide };

    void Draw(TilePropagator propagator, bool hideDefault)
    {
        foreach (GridPoint cell in new GridRect(0, 0, CanvasWidth, CanvasHeight).Cells())
            UpdateCandidates(propagator, cell.X, cell.Y, hideDefault);
    }

    /// <summary>Draws a cell as the mean of the tiles that it can still become.</summary>
    /// <param name="hideDefault">Leaves it transparent if that is all of them.</param>
    void UpdateCandidates(TilePropagator propagator, int x, int y, bool hideDefault)
    {
        Bitmap[] candidates = [.. propagator.GetPossibleTiles(propagator.Topology.IndexOf(x, y)).Select(tile => _sourceTextures[(int)tile.Value])];
        // Shows only the cells that have lost a candidate. An emptied list leaves the mean below
        // at zero, which also clears what an earlier run drew there.
        if (hideDefault && candidates.Length == _sourceTextures.Length)
            candidates = [];
        foreach (GridPoint pixel in new GridRect(0, 0, _tileWidth, _tileHeight).Cells())
        {
            Vector4 mean = Vector4.Zero;
            // Each share is divided before it is added, so no candidates means no division by
            // zero. One white and one black candidate give a middle grey.
            foreach (Bitmap candidate in candidates)
                mean += candidate.FromBottom(pixel.X, pixel.Y).ToShares() / candidates.Length;
            // Cells and pixels both count from the bottom left. With tiles of 10 by 10, pixel 3, 4
            // of cell 2, 1 lands at 23, 14.
            _resultTexture.SetFromBottom((x * _tileWidth) + pixel.X, (y * _tileHeight) + pixel.Y, Colour.FromShares(mean));
        }
    }
}
