/*
 * Remembers the state a model was merged in, so that Scenery can replace the piece once the live
 * view differs.
 */
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Models;

namespace Vantor.Desktop.Stages;

/// <summary>A still model as it was when it was merged.</summary>
sealed class SceneryPiece(ModelView view, Shape shape)
{
    readonly string _model = view.Model;
    readonly Colour _tint = view.Tint;
    readonly IReadOnlyCollection<string>? _parts = view.Parts;
    readonly Matrix4x4 _world = view.Object.WorldMatrix;

    public ModelView View => view;

    public Shape Shape => shape;

    public Bounds Bounds { get; } = shape.Bounds.Transform(Shape.PlaceOf(view));

    public long LastFrame { get; set; }

    /// <summary>
    /// Parts are compared by reference: an equal but new collection counts as a change, while one
    /// altered in place does not.
    /// </summary>
    public bool IsUpToDate => view.Object.WorldMatrix == _world && view.Model == _model && view.Tint == _tint && view.Parts == _parts;
}
