/*
 * Draws the explored map as layers that can be moved: ground, outlines and fog, or a sketch
 * instead of these three, with destination, icons and hero pin in front. Draw takes the data from
 * a VisibilityController, rebuilds strokes and icons, and registers PlaceParts to be called when
 * the map is rendered. Panning and zooming then only change the view, through which PlaceParts
 * turns world positions into chart positions. Draw must come before View is read or Destination is
 * set, as the controller and the layers are null until then.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Sight;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Map;

/// <summary>The picture of the map. It is drawn once for each opening; a new view only moves its parts.</summary>
public sealed class MapChart : Element
{
    /// <summary>How far the title reaches into the picture from above.</summary>
    const float TitleDepth = 44;

    /// <summary>
    /// Not multiplied by the zoom, so outlines keep their width while their corners move apart.
    /// </summary>
    const float LineThickness = 4;

    static readonly Vector2 Extent = new(1500, VisibilityController.MapHeight);

    readonly Panel _background = new() { Anchor = Anchor.Fill }, _lines = new() { Anchor = Anchor.Fill }, _icons = new() { Anchor = Anchor.Fill };
    readonly Picture _ground = new() { Anchor = Anchor.Centre }, _fog = new() { Anchor = Anchor.Centre };
    readonly Picture _sketch = new() { Name = "Sketch", Anchor = Anchor.Centre };
    readonly MapPin _heroPin = new() { Name = "Hero marker" };
    readonly Halo _destinationMarker = new(Theme.Good, 260) { Name = "Destination marker", Anchor = Anchor.Centre };
    /// <summary>
    /// Kept as world positions, because CountOpenEnds has to convert them again for each view.
    /// </summary>
    List<Vector3> _openEnds = [];
    VisibilityController _sight = null!;
    MapLayer _groundLayer = null!, _fogLayer = null!;
    Vector3 _hero;

    public MapChart()
    {
        (Name, Width, Height, Clips) = ("Chart", Extent.X, Extent.Y, true);
        _destinationMarker.Pulsing().Children.Add(
            new Bar { Shape = BarShape.Round, Thickness = 5, Colour = Theme.Good, Width = 116, Height = 116, Anchor = Anchor.Centre });
        // The layers let the pointer through, so that drags, wheel and clicks reach the chart
        // itself. They are listed from back to front: the fog covers ground and outlines, but not
        // the marker, the icons or the pin.
        Children.Add(new Panel
        {
            Anchor = Anchor.Fill,
            IgnoresPointer = true,
            Children = { _background, _sketch, _ground, _lines, _fog, _destinationMarker, _icons, _heroPin },
        });
    }

    public MapView View => _sight.MapView;

    public Vector3? Destination
    {
        get;
        set
        {
            (field, _destinationMarker.IsActive) = (value, value != null);
            // Moves the marker to its new spot without waiting for the next render.
            PlaceParts();
        }
    }

    static MapTweakable Tuning => MapTweakable.Instance;

    /// <summary>Shows all that the hero has come near.</summary>
    public void Draw(VisibilityController sight, Vector3 hero, int avatar)
    {
        (_sight, _hero, _groundLayer, _fogLayer) = (sight, hero, sight.GroundLayer, sight.PaintFog());
        (_background.Colour, _ground.Bitmap, _fog.Bitmap) = (Tuning.BgColor, _groundLayer.Bitmap, _fogLayer.Bitmap);
        _openEnds = sight.FindOpenEnds();
        _heroPin.Face.Image = Sprites.Illustration($"hero_{avatar}");
        // The strokes have no points yet. PlaceParts pairs them with the outlines by position, so
        // both must keep the same order.
        Replace(_lines, sight.Outlines.Select(_ => new Stroke { Anchor = Anchor.Centre, Thickness = LineThickness, Colour = Tuning.EdgeColor }));
        Replace(_icons, sight.MapIcons.Select(icon => new MapIconContainer(icon)));
        _ground.IsActive = _lines.IsActive = _fog.IsActive = sight.Sketch is null;
        _sketch.IsActive = sight.Sketch is not null;
        // Set before RenderMap is called, so that this first render can already place the parts.
        sight.OnMapRendered = PlaceParts;
        sight.RenderMap(worldPosition: null, zoomLevel: 0);
    }

    /// <summary>Where the pointer is, from the middle of the picture.</summary>
    public Vector2 SpotOf(PointerEvent pointer) => FromScreen(pointer.Position) - (Extent / 2);

    /// <summary>
    /// Works on a copy of the list, since destroying a child changes Children. The former parts
    /// must be gone at once: a stroke left over would shift the pairing of strokes and outlines in
    /// PlaceParts.
    /// </summary>
    static void Replace(Panel holder, IEnumerable<Element> parts)
    {
        foreach (SceneObject former in holder.Children.ToList())
            former.DestroyNow();
        foreach (Element part in parts)
            holder.Children.Add(part);
    }

    void PlaceParts()
    {
        Lay(_ground, _groundLayer.Area);
        Lay(_fog, _fogLayer.Area);
        // A sketch is measured in metres: 100 metres at 6 units per metre become 600 units on the
        // chart.
        if (_sight.Sketch is { } sketch)
        {
            (_sketch.Image, _sketch.Shift) = (sketch.Image, View.WorldToMap(sketch.Middle));
            (_sketch.Width, _sketch.Height) = (sketch.Size.X * View.UnitsPerMetre, sketch.Size.Y * View.UnitsPerMetre);
        }
        foreach ((Stroke line, Vector2[] corners) in _lines.Children.Cast<Stroke>().Zip(_sight.Outlines))
            line.Points = Array.ConvertAll(corners, corner => View.WorldToMap(corner.Raised()));
        float iconScale = _sight.Map.IconScaleAt(View.Zoom);
        foreach (MapIconContainer icon in _icons.Children.Cast<MapIconContainer>())
            (icon.Shift, icon.Scale) = (View.WorldToMap(icon.Icon.Place), new(iconScale));
        _heroPin.Shift = View.WorldToMap(_hero);
        // Positions count from the middle, with Y growing downwards. The standing pin needs 106
        // units and the title takes 44, so the pin meets the title when its place is less than 150
        // units below the upper edge.
        bool meetsTitle = _heroPin.Shift.Y - MapPin.Reach < TitleDepth - (Extent.Y / 2);
        // Away from the title, the pin hangs down only if that covers fewer open ends. With 2
        // below and 2 above it stands up.
        _heroPin.HangsDown = meetsTitle || CountOpenEnds(below: true) < CountOpenEnds(below: false);
        _destinationMarker.Shift = View.WorldToMap(Destination ?? _hero);
    }

    /// <summary>Those that the pin would cover if it hung down, or stood up.</summary>
    int CountOpenEnds(bool below)
    {
        // RoomAt starts from the pin's Shift, so PlaceParts must move the pin before it counts.
        Box room = _heroPin.RoomAt(below);
        return _openEnds.Count(end => room.Contains(View.WorldToMap(end)));
    }

    /// <summary>
    /// Sizes a layer from metres to chart units and turns it against the yaw of the view, from
    /// radians to degrees: a yaw of π/2 gives -90.
    /// </summary>
    void Lay(Picture picture, Area area)
    {
        (picture.Width, picture.Height) = (area.Size.X * View.UnitsPerMetre, area.Size.Y * View.UnitsPerMetre);
        (picture.Shift, picture.Turn) = (View.WorldToMap(area.Centre.Raised()), -float.RadiansToDegrees(View.Yaw));
    }
}
