using System.Text.Json;

namespace Tessary.Platform.Shared;

/// <summary>Values that a server may send in any shape, such as metadata and custom fields.</summary>
public static class AnyJson
{
    static readonly JsonSerializerOptions Lenient = new(JsonSerializerDefaults.Web) { IncludeFields = true, Converters = { new AnyJsonConverter() } };

    /// <summary>Null, a text, a long, a double, a bool, or a list or map of these.</summary>
    public static object? ToPlain(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString(),
        JsonValueKind.Number => value.TryGetInt64(out long whole) ? whole : (object)value.GetDouble(),
        JsonValueKind.True or JsonValueKind.False => value.GetBoolean(),
        JsonValueKind.Array => value.EnumerateArray().Select(ToPlain).ToList(),
        JsonValueKind.Object => ToMap(value),
        _ => null,
    };

    /// <summary>The value itself if it has that type, else what its JSON text reads as. Throws a <see cref="JsonException"/> on a misfit.</summary>
    public static object? To(Type type, object? value) => value is not JsonElement && type.IsInstanceOfType(value)
        ? value
        : JsonSerializer.SerializeToElement(value, Lenient).Deserialize(type, Lenient);

    static Dictionary<string, object?> ToMap(JsonElement value)
    {
        Dictionary<string, object?> map = [];
        foreach (JsonProperty member in value.EnumerateObject())
            map[member.Name] = ToPlain(member.Value);
        return map;
    }
}
