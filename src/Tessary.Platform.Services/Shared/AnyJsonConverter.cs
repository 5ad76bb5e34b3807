using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tessary.Platform.Shared;

/// <summary>Among a reader's converters, it makes whatever is declared as <c>object</c> arrive as <see cref="AnyJson.ToPlain"/> gives it.</summary>
public sealed class AnyJsonConverter : JsonConverter<object>
{
    public override object? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        AnyJson.ToPlain(JsonElement.ParseValue(ref reader));

    public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options)
    {
        if (value.GetType() == typeof(object))
            writer.WriteRawValue("{}");
        else
            JsonSerializer.Serialize(writer, value, value.GetType(), options);
    }
}
