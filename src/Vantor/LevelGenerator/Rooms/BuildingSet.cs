using System.Text.Json;
using Vantor.GameData;

namespace Vantor.LevelGenerator.Rooms;

/// <summary>The models that the rooms of one place are built of. A model that is listed twice comes twice as often.</summary>
/// <param name="Doors">Frames that leave the passage free.</param>
/// <param name="LowWall">Stands wherever a tall one would hide floor from the camera.</param>
/// <param name="Woods">What grows behind the walls; null under the earth.</param>
public sealed record BuildingSet(
    string[] Floors, string[] Walls, string[] Doors, string LowWall, string Corner, string LowCorner,
    BuildingSet.Sconce? WallLight = null, BuildingSet.Growth? Woods = null)
{
    static readonly Cached<Dictionary<string, BuildingSet>> All = new(() =>
        JsonSerializer.Deserialize<Dictionary<string, BuildingSet>>(Game.Current.Assets.Text("BuildingSets.json"), JsonSerializerOptions.Web)!);

    public static BuildingSet Named(string name) => All.Value[name];

    /// <summary>A light that hangs on every tall wall of one model, so many metres up and before its middle.</summary>
    public sealed record Sconce(string Model, string Wall, float Height, float Depth);

    /// <summary>Undergrowth stands where a tree would hide floor.</summary>
    public sealed record Growth(string Ground, string[] Trees, string[] Undergrowth, int PlantsPerCell);
}
