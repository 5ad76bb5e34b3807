/*
 * Converts a two-number vector to and from a JSON object and leaves the vector type to subclasses.
 * Write takes the value apart with Split, and Read hands the two numbers to Join once the object
 * has ended.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor.Backend.Services.Dotnet.Logic.Serialization;

/// <summary>Writes a vector as {"x":...,"y":...}, and reads the two in any order.</summary>
abstract class XyJsonConverter<TVector, TNumber> : JsonConverter<TVector> where TNumber : struct
{
    public override void Write(Utf8JsonWriter writer, TVector value, JsonSerializerOptions options)
    {
        (TNumber x, TNumber y) = Split(value);
        // Taking the converter from the options lets a number converter registered there apply.
        var numbers = (JsonConverter<TNumber>)options.GetConverter(typeof(TNumber));
        writer.WriteStartObject();
        writer.WritePropertyName("x");
        numbers.Write(writer, x, options);
        writer.WritePropertyName("y");
        numbers.Write(writer, y, options);
        writer.WriteEndObject();
    }

    public override TVector Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new JsonException("Expected start of object");
        TNumber? x = null, y = null;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            // Deserialize steps from the property name to its value by itself, so the loop needs
            // no extra Read. A repeated name overwrites the earlier number.
            switch (reader.GetString())
            {
                case "x": x = JsonSerializer.Deserialize<TNumber>(ref reader, options); break;
                case "y": y = JsonSerializer.Deserialize<TNumber>(ref reader, options); break;
                case var other: throw new JsonException($"Unexpected property {other}");
            }
        }
        // Null marks a property that never came, so 0 stays a valid value.
        return Join(x ?? throw new JsonException("Property x is missing"), y ?? throw new JsonException("Property y is missing"));
    }

    protected abstract (TNumber X, TNumber Y) Split(TVector vector);

    protected abstract TVector Join(TNumber x, TNumber y);
}
