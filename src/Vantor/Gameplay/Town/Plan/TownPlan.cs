using System.Text.Json;
using System.Text.Json.Serialization;
using Vantor.GameData;

namespace Vantor.Gameplay.Town.Plan;

/// <summary>Where everything stands in Latebell, read from "Town.json".</summary>
/// <param name="Green">In it the town stands and one can walk. The wood begins at its edge.</param>
/// <param name="Square">Where the paths run together, as the map shows it.</param>
/// <param name="Start">Where the hero stands when he comes home.</param>
/// <param name="Jetty">It points south, so that its planks are a floor like any other.</param>
/// <param name="River">The points of its middle line, as pairs like those of a <see cref="Spot"/>, at most a river's width apart.</param>
/// <param name="Paths">Lines of such points.</param>
/// <param name="Wanderers">Creatures that the story brings to town. They stroll wherever they like.</param>
public sealed record TownPlan(
    Oval Green, Oval Square, Spot Start, Spot FirstStart, Spot RoadOut, Spot Jetty, float[][] River, float[][][] Paths,
    Thing[] Scenery, Stall[] Shops, Person[] People, Thing[] Wanderers, SmallEvent[] Events)
{
    /// <summary>In metres.</summary>
    public const float RiverWidth = 6, PathWidth = 2.9f;

    static readonly JsonSerializerOptions Strict = new()
    {
        Converters = { new JsonStringEnumConverter() },
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    static readonly Cached<TownPlan> Loaded = new(() => Game.Current.Assets.Json<TownPlan>("Town.json", Strict));

    public static TownPlan Instance => Loaded.Value;

    /// <summary>In the world.</summary>
    public (Vector2 From, Vector2 To)[] RiverStretches { get; } = [.. StretchesOf(River)];

    public (Vector2 From, Vector2 To)[] PathStretches { get; } = [.. Paths.SelectMany(StretchesOf)];

    /// <summary>From a point of the world to the bank; less than 0 in the water.</summary>
    public float DistanceToWater(Vector2 point) => DistanceTo(RiverStretches, point) - (RiverWidth / 2);

    public float DistanceToPath(Vector2 point) => DistanceTo(PathStretches, point) - (PathWidth / 2);

    static float DistanceTo((Vector2 From, Vector2 To)[] stretches, Vector2 point)
    {
        float least = float.MaxValue;
        foreach ((Vector2 from, Vector2 to) in stretches)
        {
            float share = Math.Clamp(Vector2.Dot(point - from, to - from) / Vector2.DistanceSquared(from, to), 0, 1);
            least = MathF.Min(least, Vector2.Distance(point, Vector2.Lerp(from, to, share)));
        }
        return least;
    }

    static IEnumerable<(Vector2, Vector2)> StretchesOf(float[][] line)
    {
        Vector2[] points = [.. line.Select(pair => Spot.ToWorld(new(pair)))];
        return points.Zip(points.Skip(1));
    }
}
