/*
 * Reads a JSON object into a dictionary of plain values by way of AnyJson, and writes one with the
 * caller's options.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Tessary.Platform.Shared;

namespace Tessary.Platform.Store.API.Models;

/// <summary>Reads an object whose members may have any shape into plain values.</summary>
sealed class MetadataConverter : JsonConverter<IReadOnlyDictionary<string, object?>>
{
    /// <summary>
    /// An array, text or number fails the cast and so throws.
    /// </summary>
    public override IReadOnlyDictionary<string, object?> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        AnyJson.ToPlain(JsonElement.ParseValue(ref reader)) as IReadOnlyDictionary<string, object?>
        ?? throw new JsonException("Metadata must be an object.");

    /// <summary>
    /// Were this converter among these options, the call would recurse without end.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, IReadOnlyDictionary<string, object?> value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value, options);
}
