using Vantor.GameData.Tuning;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Sight;
using Vantor.Gameplay.Town.Plan;

namespace Vantor.Gameplay.Town;

/// <summary>The map of the town: meadow, paths, river, jetty and roofs, in an oval frame.</summary>
public sealed class TownMap : Component, IMapSketch
{
    const float PixelsPerMetre = 8;

    /// <summary>In metres beyond the green: enough for the jetty and the houses at its edge.</summary>
    const float Rim = 3.6f;

    /// <summary>In metres. At their true width the paths would run together.</summary>
    const float PathVerge = 0.75f;

    static readonly Colour Meadow = Colour.FromRgb(0x35635a), Wood = Colour.FromRgb(0x244048), Path = Colour.FromRgb(0x9a7a62),
        Water = Colour.FromRgb(0x2f5fa8), Planks = Colour.FromRgb(0xb98050);

    static readonly Dictionary<string, Colour> Roofs = new()
    {
        ["cottage"] = Colour.FromRgb(0xa8483f),
        ["cottage_blue"] = Colour.FromRgb(0x4a5f9c),
        ["cottage_green"] = Colour.FromRgb(0x3f7f78),
        ["cottage_plum"] = Colour.FromRgb(0x85507f),
        ["cottage_brown"] = Colour.FromRgb(0x8a5a38),
        ["bell_tower"] = Colour.FromRgb(0x5a70c0),
        ["inn"] = Colour.FromRgb(0xc9a04e),
        ["well"] = Colour.FromRgb(0xa8483f),
    };

    readonly TownPlan _plan = TownPlan.Instance;

    public MapLayer Ground => field ??= Paint();

    public IReadOnlyList<Vector2[]> Outlines => [[.. Enumerable.Range(0, 121).Select(step => Border.EdgeAt(MathF.Tau * step / 120))]];

    public IEnumerable<MapIcon> Icons => Game.World.FindAll<Townsperson>().Where(person => person.HasNews)
        .Select(giver => new MapIcon(giver.Position, ["icons/quest"], MapTweakable.Instance.IconColor));

    Oval Border => _plan.Green.Grown(Rim);

    /// <summary>How much of a pixel a shape covers that begins so many metres away. It keeps the edges smooth.</summary>
    static float Cover(float distance) => Math.Clamp(0.5f - (distance * PixelsPerMetre / 1.5f), 0, 1);

    static Block BlockOf(string model, Spot spot, float scale, Colour colour)
    {
        ModelInfo shape = ModelInfo.Of(model);
        return new(spot.Position.Flat(), GroundPlane.Heading(float.DegreesToRadians(spot.Yaw)), (shape.Max - shape.Min).Flat() * scale / 2, colour);
    }

    MapLayer Paint()
    {
        Block[] blocks =
        [
            BlockOf("jetty", _plan.Jetty, scale: 1, Planks),
            .. _plan.Scenery.Where(thing => Roofs.ContainsKey(thing.Model))
                .Select(house => BlockOf(house.Model, house, house.Scale, Roofs[house.Model])),
        ];
        Oval border = Border;
        Colour outside = MapTweakable.Instance.BgColor;
        var layer = new MapLayer(Outlines[0].Aggregate(default(Area), (area, corner) => area.With(corner)), PixelsPerMetre, outside);
        layer.Fill(point => border.DistanceTo(point) > 0 ? outside : ColourAt(point, blocks));
        return layer;
    }

    Colour ColourAt(Vector2 point, Block[] blocks)
    {
        Colour colour = Wood.Mix(Meadow, Cover(_plan.Green.DistanceTo(point)))
            .Mix(Path, Cover(MathF.Min(_plan.DistanceToPath(point) + PathVerge, _plan.Square.DistanceTo(point))))
            .Mix(Water, Cover(_plan.DistanceToWater(point)));
        foreach (Block block in blocks)
        {
            float distance = block.DistanceTo(point);
            if (distance < 1)
                colour = colour.Mix(block.Colour.Mix(Colour.Black, 0.55f), Cover(distance)).Mix(block.ColourAt(point), Cover(distance + 0.2f));
        }
        return colour;
    }

    /// <summary>A building as it is seen from above.</summary>
    readonly record struct Block(Vector2 Middle, Vector2 Forward, Vector2 HalfSize, Colour Colour)
    {
        /// <summary>The slope behind the ridge lies in shade.</summary>
        public Colour ColourAt(Vector2 point) => Colour.Mix(Colour.Black, 0.22f * Cover(Vector2.Dot(point - Middle, Forward)));

        public float DistanceTo(Vector2 point) => MathF.Max(
            MathF.Abs(Vector2.Dot(point - Middle, Forward.Right())) - HalfSize.X, MathF.Abs(Vector2.Dot(point - Middle, Forward)) - HalfSize.Y);
    }
}
