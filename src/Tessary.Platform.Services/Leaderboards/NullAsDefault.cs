/*
 * Wraps the normal JSON handling of a type so that a null token gives 0, false or an empty
 * structure. Reader passes other tokens back to the serializer with the same options, so the
 * factory belongs on single members, by attribute: added to those options, it would call itself
 * without end.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tessary.Platform.Leaderboards;

/// <summary>Reads a null as the default value of any type, which JSON's reader refuses for numbers, flags and structures.</summary>
sealed class NullAsDefault : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) => true;

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Reader<>).MakeGenericType(typeToConvert))!;

    sealed class Reader<T> : JsonConverter<T>
    {
        /// <summary>
        /// Without this, nulls for reference and nullable types would bypass the converter.
        /// </summary>
        public override bool HandleNull => true;

        public override T? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Null ? default : JsonSerializer.Deserialize<T>(ref reader, options);

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value, options);
    }
}
