using Vantor.Desktop.Graphics;
using Vantor.Desktop.Models;

namespace Vantor.Desktop.Stages;

/// <summary>The figures on a stage.</summary>
sealed class Cast(ShapeShelf shapes)
{
    readonly Dictionary<ModelView, Figure> _known = [];
    readonly List<Figure> _present = [];
    long _frame;

    public void Begin()
    {
        _frame++;
        _present.Clear();
        foreach (ModelView view in _known.Keys)
        {
            if (view.IsDestroyed)
                _known.Remove(view);
        }
    }

    public void Add(ModelView view, IReadOnlyList<Pose> poses, Stage stage)
    {
        if (shapes.Find(view.Model) is not { } shape)
            return;
        if (!_known.TryGetValue(view, out Figure? figure))
            _known[view] = figure = new(view);
        if (figure.LastFrame != _frame - 1)
            figure.ShownSince = stage.Clock;
        figure.LastFrame = _frame;
        figure.Update(shape, poses, stage.Clock);
        _present.Add(figure);
    }

    /// <summary>Replaces the lines with those of the figures that must be seen. Who waits in the fog isn't given away.</summary>
    public void Trace(Sightlines lines, in Viewpoint view, SightMap sight)
    {
        lines.Clear();
        foreach (Figure figure in _present)
        {
            if (figure.View.MustBeSeen && view.Frustum.Touches(figure.Bounds) && sight.ClarityAt(figure.View.Position) > 0)
                lines.Add(figure.View.Position, view.Eye);
        }
    }

    public void GiveWay(Sightlines lines, float seconds)
    {
        foreach (Figure figure in _present)
            figure.GiveWay(lines, seconds);
    }

    /// <summary>Replaces the contents of a list with the figures in a view that the fog doesn't hide.</summary>
    public void Collect(in Frustum view, SightMap sight, List<Figure> found)
    {
        found.Clear();
        foreach (Figure figure in _present)
        {
            if (figure.Opacity > 0 && view.Touches(figure.Bounds) && sight.At(figure.View.Position) > SightMap.Glimpsed)
                found.Add(figure);
        }
    }
}
