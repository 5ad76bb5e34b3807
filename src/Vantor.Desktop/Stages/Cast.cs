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
