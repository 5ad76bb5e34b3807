using System.Runtime.InteropServices;
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Models;

namespace Vantor.Desktop.Stages;

/// <summary>The still models of a stage, merged square by square. A square is merged anew when one of its models comes, goes or changes.</summary>
sealed class Scenery(ShapeShelf shapes) : IDisposable
{
    /// <summary>Small, so that little is drawn beside the view and few lamps reach each square.</summary>
    const float SquareSide = 5;

    /// <summary>In seconds. A whole forest is too large to keep, and a square is quickly merged again.</summary>
    const double Patience = 4;

    readonly Dictionary<ModelView, SceneryPiece> _pieces = [];
    readonly Dictionary<(int X, int Z), ScenerySquare> _squares = [];

    /// <summary>A model that fades leaves its square for one of its own, in which it looks just the same.</summary>
    readonly Dictionary<SceneryPiece, (ScenerySquare Square, Veil Veil)> _veiled = [];

    long _frame;
    int _present;
    double _now, _nextSweep;

    public LevelPainting? Painting { get; private set; }

    /// <param name="now">In seconds of the stage's clock.</param>
    public void Begin(LevelPlan? plan, double now)
    {
        (_frame, _present, _now) = (_frame + 1, 0, now);
        if (now >= _nextSweep)
            FreeUnseen();
        if (plan is null ? Painting is null : Painting?.Follows(plan) == true)
            return;
        Painting = plan is null ? null : new(plan);
        Dispose();
    }

    public void Add(ModelView view)
    {
        if (!_pieces.TryGetValue(view, out SceneryPiece? piece) || !piece.IsUpToDate)
        {
            if (piece is not null)
                Remove(piece);
            if (shapes.Find(view.Model) is not { } shape)
                return;
            _pieces[view] = piece = new(view, shape);
            SquareOf(piece).Add(piece);
        }
        piece.LastFrame = _frame;
        _present++;
    }

    /// <summary>Forgets the models that were not added in this frame.</summary>
    public void DropMissing()
    {
        if (_present == _pieces.Count)
            return;
        foreach (SceneryPiece piece in _pieces.Values)
        {
            if (piece.LastFrame != _frame)
                Remove(piece);
        }
    }

    /// <summary>Fades the models that have come before somebody, and brings back those that no longer are.</summary>
    public void GiveWay(Sightlines lines, float seconds)
    {
        foreach (ScenerySquare square in _squares.Values)
        {
            for (int i = lines.Cross(square.Bounds) ? square.Pieces.Count - 1 : -1; i >= 0; i--)
            {
                if (square.Pieces[i] is var piece && lines.AreBlockedBy(piece.View, piece.Shape))
                    SetApart(piece);
            }
        }
        foreach (SceneryPiece piece in _veiled.Keys)
        {
            ref var apart = ref CollectionsMarshal.GetValueRefOrNullRef(_veiled, piece);
            apart.Veil.Advance(lines.AreBlockedBy(piece.View, piece.Shape), seconds);
            apart.Square.Opacity = apart.Veil.Opacity;
            if (!apart.Veil.IsOver)
                continue;
            TakeOut(piece);
            SquareOf(piece).Add(piece);
        }
    }

    /// <summary>Replaces the contents of a list with the squares in a view that the fog doesn't hide, ready to be drawn.</summary>
    public void Collect(in Frustum view, SightMap sight, List<ScenerySquare> found)
    {
        found.Clear();
        foreach (ScenerySquare square in _squares.Values)
            Offer(square, view);
        foreach ((ScenerySquare square, _) in _veiled.Values)
            Offer(square, view);

        void Offer(ScenerySquare square, in Frustum view)
        {
            if (square.IsEmpty || !view.Touches(square.Bounds) || !sight.ShowsAnyOf(square.Bounds))
                return;
            square.Merge(Painting);
            square.LastSeen = _now;
            found.Add(square);
        }
    }

    public void Dispose()
    {
        foreach (ScenerySquare square in _squares.Values.Concat(_veiled.Values.Select(apart => apart.Square)))
            square.Dispose();
        _squares.Clear();
        _veiled.Clear();
        _pieces.Clear();
    }

    void FreeUnseen()
    {
        _nextSweep = _now + Patience;
        foreach (ScenerySquare square in _squares.Values)
        {
            if (square.LastSeen < _now - Patience)
                square.Dispose();
        }
    }

    void Remove(SceneryPiece piece)
    {
        _pieces.Remove(piece.View);
        TakeOut(piece);
    }

    void SetApart(SceneryPiece piece)
    {
        TakeOut(piece);
        _veiled[piece] = (new(), default);
        _veiled[piece].Square.Add(piece);
    }

    void TakeOut(SceneryPiece piece) => (_veiled.Remove(piece, out var apart) ? apart.Square : SquareOf(piece)).Remove(piece);

    ScenerySquare SquareOf(SceneryPiece piece)
    {
        Vector3 middle = piece.Bounds.Middle / SquareSide;
        (int, int) key = ((int)MathF.Floor(middle.X), (int)MathF.Floor(middle.Z));
        if (!_squares.TryGetValue(key, out ScenerySquare? square))
            _squares[key] = square = new();
        return square;
    }
}
