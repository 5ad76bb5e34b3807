using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tessary.Platform.Logging;

/// <summary>Writes a field that has no form in JSON as its text. Otherwise it would cost all lines of its logger.</summary>
sealed class FieldsConverter : JsonConverter<SortedList<string, object?>>
{
    public override SortedList<string, object?>? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<SortedList<string, object?>>(ref reader, options);

    public override void Write(Utf8JsonWriter writer, SortedList<string, object?> value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        foreach ((string name, object? field) in value)
        {
            writer.WritePropertyName(name);
            ToJson(field, options).WriteTo(writer);
        }
        writer.WriteEndObject();
    }

    static JsonElement ToJson(object? field, JsonSerializerOptions options)
    {
        try
        {
            return JsonSerializer.SerializeToElement(field, options);
        }
        catch (Exception)
        {
            return JsonSerializer.SerializeToElement(field?.ToString(), options);
        }
    }
}
