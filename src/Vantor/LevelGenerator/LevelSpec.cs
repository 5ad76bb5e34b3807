using System.Text.Json;
using System.Text.Json.Serialization;
using Vantor.GameData;
using Vantor.GameData.Tuning;

namespace Vantor.LevelGenerator;

/// <summary>A kind of level: how much it holds, and where it is built.</summary>
public sealed record LevelSpec
{
    /// <summary>The tag by which quests ask for it.</summary>
    public required string Name { get; init; }

    public LevelGraphSpec GraphSpec { get; init; }

    /// <summary>In the file by its id.</summary>
    [JsonConverter(typeof(LocationById))]
    public required LocationSpec Location { get; init; }

    sealed class LocationById : JsonConverter<LocationSpec>
    {
        static readonly Cached<LocationSpec[]> Locations = new(() => TuningFile.Read<LocationSpec[]>("LocationSpecs"));

        public override LocationSpec Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            string? id = reader.GetString();
            return Array.Find(Locations.Value, location => location.LocationId == id) ?? throw new JsonException($"There is no location '{id}'.");
        }

        public override void Write(Utf8JsonWriter writer, LocationSpec value, JsonSerializerOptions options) =>
            throw new NotSupportedException("The game never writes its tuning.");
    }
}
