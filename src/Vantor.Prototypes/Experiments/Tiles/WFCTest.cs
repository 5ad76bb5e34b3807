/*
 * Runs a small tile search and shows its state. OnStart lays out the cells once, then repeats
 * Restart and Solve, with a click between rounds. Solve picks an open cell with the fewest
 * candidates, and Collapse fixes it to one tile and calls PropagateAsync to thin out the
 * neighbours. The methods share _candidates, which OnUpdate paints, so both layout and restart
 * must come before the first update. A cell whose tiles have all failed ends the round, as earlier
 * choices are not revisited.
 */
using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.Interface.Kit;
using Vantor.Prototypes.Experiments.Tiles;

namespace Vantor.Test;

/// <summary>
/// Wave-function collapse at its smallest, to be watched step by step: nine cells, three tiles. A tile is nine bits, one for each pixel
/// from the bottom left; cells count from the top left. These three tiles fit in no way, so a run shows how the search fails.
/// </summary>
public sealed partial class WFCTest : Component
{
    public const int GridSize = 3, TileSize = 3;

    const int CellCount = GridSize * GridSize, PixelCount = TileSize * TileSize, StepsPerFrame = 5;

    /// <summary>
    /// The values are 36, 320 and 13. Only 320 can fill a row of three, as its left and right edges
    /// both read 1, but its top edge reads 5 and its bottom edge 0, so such rows cannot be stacked.
    /// </summary>
    static readonly int[] TileSet = [FromBits([2, 5]), FromBits([6, 8]), FromBits([0, 2, 3])];

    readonly ILogger _logger = LogManager.GetLogger<WFCTest>();
    readonly HashSet<int>[] _candidates = new HashSet<int>[CellCount];
    readonly Bitmap[] _textures = new Bitmap[CellCount];
    readonly List<Picture> _cellImages = [];
    readonly List<(int Tile, Picture Image)> _candidateImages = [];
    bool _isInteractive;

    /// <summary>Reads some bits of a value as a number, the first as the highest.</summary>
    public static int GetBits(int value, int[] bits) => bits.Aggregate(0, (number, bit) => (number << 1) + ((value >> bit) & 1));

    public static int FromBits(int[] bits) => bits.Aggregate(0, (value, bit) => value | (1 << bit));

    protected override void OnStart() => Run(async token =>
    {
        StaticRandom.Seed(1);
        // The chained assignment keeps field and toggle alike. A wait already under way still
        // needs its click before the new value counts.
        _toggle.Clicked += _ => _isInteractive = _toggle.IsOn = !_toggle.IsOn;
        LayOutCells();
        while (true)
        {
            Restart();
            _label.Text = await Solve(token);
            await _button.NextClick(token);
        }
    });

    protected override void OnUpdate()
    {
        for (int cell = 0; cell < CellCount; cell++)
            Paint(_textures[cell], _candidates[cell]);
    }

    static Bitmap NewTexture() => new(TileSize, TileSize) { IsPixelated = true };

    /// <summary>Each pixel is as bright as the share of the tiles that have it. Without any tile, all is red.</summary>
    static void Paint(Bitmap texture, HashSet<int> tiles)
    {
        for (int bit = 0; bit < PixelCount; bit++)
        {
            float lit = 0;
            foreach (int tile in tiles)
                lit += (tile >> bit) & 1;
            // With all three tiles left, bit 2 is in 36 and 13, so it gets 2/3. An empty set gives
            // 0/0, which for floats is NaN and no exception, and Theme.Bad is then chosen instead.
            float grey = lit / tiles.Count;
            texture.SetFromBottom(bit % TileSize, bit / TileSize, tiles.Count == 0 ? Theme.Bad : Colour.FromShares(grey, grey, grey));
        }
    }

    static string Listed(IEnumerable<int> tiles) => string.Join(", ", tiles);

    void LayOutCells()
    {
        // A cell takes a quarter of the shorter window side, in canvas units, and one window pixel
        // lies between cells.
        float pixel = 1 / Canvas.PixelsPerUnitOf(Game.WindowSize), side = MathF.Min(Game.WindowSize.X, Game.WindowSize.Y) / 4 * pixel;
        (_grid.Columns, _grid.Spacing) = (GridSize, pixel);
        for (int cell = 0; cell < CellCount; cell++)
        {
            _textures[cell] = NewTexture();
            string name = $"{cell % GridSize}, {cell / GridSize}";
            _cellImages.Add(_grid.Put(new Picture { Name = name, Bitmap = _textures[cell], Width = side, Height = side }));
        }
    }

    void Restart()
    {
        _candidateImages.Clear();
        _candidatesGrid.Children.Clear();
        for (int cell = 0; cell < CellCount; cell++)
            _candidates[cell] = [.. TileSet];
        foreach (int tile in TileSet)
        {
            var image = new Picture { Name = $"{tile}", Bitmap = NewTexture(), Width = CandidateSide, Height = CandidateSide };
            Paint(image.Bitmap, [tile]);
            _candidateImages.Add((tile, _candidatesGrid.Put(image)));
        }
    }

    /// <summary>Returns the outcome.</summary>
    async Task<string> Solve(CancellationToken token)
    {
        for (int iteration = 1; ; iteration++)
        {
            if (_isInteractive)
                await AskForConstraints(token);
            // Cells without candidates count as open too, so a dead end comes up as the fewest.
            int[] open = [.. Enumerable.Range(0, CellCount).Where(cell => _candidates[cell].Count != 1)];
            int fewest = open.Select(cell => _candidates[cell].Count).DefaultIfEmpty().Min();
            int[] locations = Array.FindAll(open, cell => _candidates[cell].Count == fewest);
            _label.Text = "Selection";
            if (_isInteractive)
                await _button.NextClick(token);
            _logger.LogTrace($"{locations.Length} locations with {fewest} candidates");
            // This test must come before the next: with no open cell DefaultIfEmpty makes fewest 0
            // as well, and a finished grid would return "Oops".
            if (locations.Length == 0)
                return "Done";
            if (fewest == 0)
                return "Oops";
            if (!await Collapse(locations[StaticRandom.Shared.Next(locations.Length)], token))
                return "No solution";
            // Without interaction nothing else in the loop waits, so this lets frames be drawn
            // during a longer run.
            if (iteration % StepsPerFrame == 0)
                await Frame.Next(token);
        }
    }

    /// <summary>Tries the cell's tiles in random order. If none will do, it has them all again.</summary>
    async Task<bool> Collapse(int location, CancellationToken token)
    {
        int[] candidates = [.. _candidates[location]];
        for (int untried = candidates.Length; untried > 0; untried--)
        {
            // Tried tiles are swapped behind the untried ones. From 36, 320, 13 a pick of 0 leaves
            // 13, 320, 36, and the next draw is from the first two.
            int pick = StaticRandom.Shared.Next(untried), tile = candidates[pick];
            (candidates[pick], candidates[untried - 1]) = (candidates[untried - 1], tile);
            _candidates[location] = [tile];
            _logger.LogTrace($"Picked {tile} at {location}");
            Trace("Before");
            if (await PropagateAsync(location, token))
            {
                _logger.LogTrace($"After success: {Listed(_candidates[location])}");
                return true;
            }
            Trace("After failure before revert");
            _candidates[location].UnionWith(candidates);
            Trace("After failure after revert");
        }
        return false;

        void Trace(string moment) => _logger.LogTrace($"{moment}: {Listed(_candidates[location])} candidates={Listed(candidates)}");
    }
}
