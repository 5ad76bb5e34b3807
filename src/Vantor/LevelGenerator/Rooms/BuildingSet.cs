using System.Text.Json;
using Vantor.GameData;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Triggers;

namespace Vantor.LevelGenerator.Rooms;

/// <summary>The models that the rooms of one place are built of. A model that is listed twice comes twice as often.</summary>
/// <param name="Doors">Frames, or doors that swing open by themselves.</param>
/// <param name="LowWall">Stands wherever a tall one would hide floor from the camera.</param>
/// <param name="WallEnd">Closes a tall wall where a low one goes on. A hedge needs none.</param>
/// <param name="Air">The style of the particles that drift in every room.</param>
/// <param name="Woods">What grows behind the walls; null under the earth.</param>
public sealed record BuildingSet(
    string[] Floors, string[] Walls, string[] Doors, string LowWall, string Corner, string LowCorner, string[] Breakables, string Air,
    string? WallEnd = null, BuildingSet.Sconce? WallLight = null, BuildingSet.Growth? Woods = null)
{
    static readonly Cached<Dictionary<string, BuildingSet>> All = new(() =>
        Game.Current.Assets.Json<Dictionary<string, BuildingSet>>("BuildingSets.json", JsonSerializerOptions.Web));

    public static BuildingSet Named(string name) => All.Value[name];

    /// <summary>The ways in which a room can be furnished: each names the models that give way to others, or with null to nothing.</summary>
    public Dictionary<string, StandIn?>[] Furnishings { get; init; } = [[]];

    public RoomDesign Refurnish(RoomDesign design, int furnishing)
    {
        Dictionary<string, StandIn?> standIns = Furnishings[furnishing % Furnishings.Length];
        IEnumerable<RoomThing?> things = design.Things.Select((thing, i) => !thing.Stays && standIns.TryGetValue(thing.Model, out StandIn? other)
            ? other?.For(thing, design.Things[..i].Count(earlier => earlier.Model == thing.Model))
            : thing);
        return design with { Things = [.. things.OfType<RoomThing>()] };
    }

    /// <summary>Sets up a model as what it is: a pot that bursts, a door that swings, or plain scenery.</summary>
    public SceneObject Place(string model, SceneObject parent, Vector3 at = default, float turn = 0, float scale = 1)
    {
        Template? lively = Breakables.Contains(model) ? BreakableDecoration.TemplateFor(model)
            : ModelInfo.Of(model).Bodies.Any(body => body.Opens) ? DecorativeDoor.TemplateFor(model)
            : null;
        if (lively is null)
            return parent.AddScenery(model, at, turn, scale);
        SceneObject thing = parent.Create(lively, at);
        (thing.LocalRotation, thing.Scale) = (Quaternion.TurnByDegrees(turn), new(scale));
        return thing;
    }

    /// <summary>A light that hangs on every tall wall of one model, so many metres up and before its middle.</summary>
    public sealed record Sconce(string Model, string Wall, float Height, float Depth);

    /// <summary>Undergrowth stands where a tree would hide floor. The verge grows inside the walls, and may be walked over.</summary>
    public sealed record Growth(string Ground, string[] Trees, string[] Undergrowth, string[] Verge, int PlantsPerCell);
}
