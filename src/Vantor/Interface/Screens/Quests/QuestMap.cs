/*
 * Draws the quest map and points out one quest's destination on it. The constructor lays out the
 * picture, the frame, a hidden path for each known way and a hidden marker. Show then finds the
 * path by the quest's location, reveals it with the marker at its end, and sends a wanderer along
 * it.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Quests;

/// <summary>The map of the land, with the way to a quest, a marker at its end, and the hero who already walks there.</summary>
public sealed class QuestMap : Element
{
    /// <summary>
    /// The ways are recorded in pixels of a picture 1440 wide and scaled to 960, so pixel 720
    /// becomes 480 on the map.
    /// </summary>
    const float MapWidth = 960, PaintedWidth = 1440;
    const float MarkerWidth = 240, MarkerHeight = 200;

    /// <summary>
    /// Maps a location's id to the corners of its way, each an array with x first and y second.
    /// </summary>
    static readonly Cached<Dictionary<string, float[][]>> Ways =
        new(() => Game.Current.Assets.Json<Dictionary<string, float[][]>>("Illustrations/map_paths.json"));

    /// <summary>
    /// The key becomes the path's LocationId, by which Show finds it.
    /// </summary>
    readonly QuestPathVisual[] _paths =
        [.. Ways.Value.Select(way => new QuestPathVisual(way.Key, [.. way.Value.Select(OnMap)]) { IsActive = false })];
    readonly Column _marker =
        new() { Name = "Marker", Width = MarkerWidth, Height = MarkerHeight, Spacing = 12, Gather = Align.End, IsActive = false };
    readonly Picture _place = new() { IsRound = true, Fit = Fit.Cover, Width = 92, Height = 92, Anchor = Anchor.Top, Margin = new(0, 13, 0, 0) };
    readonly Icon _goal = new(null, 70) { Anchor = Anchor.TopRight, Margin = new(0, 58, -22, 0) };
    readonly Tag _name = new("", Theme.Parchment) { Anchor = Anchor.Centre };

    public QuestMap()
    {
        (Width, Height) = (MapWidth, 700);
        Children.Add(new Picture { Image = "Illustrations/map_orlenne", Fit = Fit.Cover, Anchor = Anchor.Fill, Margin = 5 });
        Children.Add(new Board("frame") { Anchor = Anchor.Fill });
        Array.ForEach(_paths, Children.Add);

        var pin = new Board("marker") { Width = 120, Height = 150, Anchor = Anchor.Centre, Children = { _place, _goal } };
        pin.Add<Hover>();
        _marker.Children.Add(_name);
        _marker.Children.Add(pin);
        Children.Add(_marker);
    }

    /// <summary>For a place that isn't on the map, it stays bare.</summary>
    public void Show(QuestRecord quest, int avatar)
    {
        // Leaves before anything is switched on. Otherwise Show only adds to the map and hides no
        // earlier path, so it expects a map that hasn't shown a quest yet.
        if (quest.GetLocation() is not { } location || Array.Find(_paths, way => way.LocationId == location.LocationId) is not { } path)
            return;

        (path.IsActive, _marker.IsActive) = (true, true);
        (_place.Image, _name.Text) = (location.DefaultBackground, location.LocationName);
        // Puts the middle of the marker's lower edge on the target: for a target at (500, 400) the
        // shift is (380, 200).
        _marker.Shift = path.TargetLocation - new Vector2(MarkerWidth / 2, MarkerHeight);
        _goal.Show(quest.GetCustomOrRequiredItemSprite());
        Create(MapWanderer.Template).SetOut(path, PlayerController.Templates[avatar]);
    }

    static Vector2 OnMap(float[] pixel) => new Vector2(pixel[0], pixel[1]) * (MapWidth / PaintedWidth);

    /// <summary>
    /// Sits on the pin rather than the marker, whose Shift holds its place on the map. The name
    /// therefore stays still while the pin bobs.
    /// </summary>
    sealed class Hover : Component
    {
        protected override void OnUpdate() => ((Element)Object).Shift = new(0, -8 * Motions.Pulse(period: 1.8f));
    }
}
