using System.Text.Json;
using Vantor.GameData;

namespace Vantor.LevelGenerator.Rooms;

/// <summary>A furnished room of rooms.json. Its middle and the way in at every cell's edge must stay free.</summary>
/// <param name="Set">The name of its <see cref="BuildingSet"/>.</param>
/// <param name="Width">In cells along x.</param>
/// <param name="Length">In cells along z.</param>
public sealed record RoomDesign(string Set, int Width, int Length, RoomThing[] Things)
{
    static readonly Cached<Dictionary<string, RoomDesign>> Designs = new(() =>
        Game.Current.Assets.Json<Dictionary<string, RoomDesign>>("rooms.json", JsonSerializerOptions.Web));

    public static IReadOnlyDictionary<string, RoomDesign> All => Designs.Value;
}
