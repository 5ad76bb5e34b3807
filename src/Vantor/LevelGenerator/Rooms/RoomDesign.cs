using System.Text.Json;

namespace Vantor.LevelGenerator.Rooms;

/// <summary>A furnished room of rooms.json. Its middle and the way in at every cell's edge must stay free.</summary>
/// <param name="Set">The name of its <see cref="BuildingSet"/>.</param>
/// <param name="Width">In cells along x.</param>
/// <param name="Length">In cells along z.</param>
public sealed record RoomDesign(string Set, int Width, int Length, RoomThing[] Things)
{
    public static IReadOnlyDictionary<string, RoomDesign> All =>
        Game.Current.Assets.Load("rooms.json", path => Game.Current.Assets.Json<Dictionary<string, RoomDesign>>(path, JsonSerializerOptions.Web));

    /// <summary>Where encounters may stand; without any, in the whole room.</summary>
    public RoomArea[] PlacementAreas { get; init; } = [];

    /// <summary>The pieces of wall that do more than vanish when a corridor arrives.</summary>
    public RoomWall[] Walls { get; init; } = [];
}
