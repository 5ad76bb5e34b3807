using System.Text.Json;
using System.Text.Json.Serialization;
using Vantor.GameData;

namespace Vantor.Gameplay.Town.Plan;

/// <summary>Where everything stands in Latebell, read from "Town.json".</summary>
/// <param name="Start">Where the hero stands when he comes home.</param>
/// <param name="Jetty">It points south, so that its planks are a floor like any other.</param>
/// <param name="River">The points of its middle line, as pairs like those of a <see cref="Spot"/>, at most a river's width apart.</param>
/// <param name="Paths">Lines of such points.</param>
/// <param name="Wanderers">Creatures that the story brings to town. They stroll wherever they like.</param>
public sealed record TownPlan(
    Green Green, Spot Start, Spot FirstStart, Spot RoadOut, Spot Jetty, float[][] River, float[][][] Paths,
    Thing[] Scenery, Stall[] Shops, Person[] People, Thing[] Wanderers, SmallEvent[] Events)
{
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

    static IEnumerable<(Vector2, Vector2)> StretchesOf(float[][] line)
    {
        Vector2[] points = [.. line.Select(pair => Spot.ToWorld(new(pair)))];
        return points.Zip(points.Skip(1));
    }
}
