using System.Text.Json;
using System.Text.Json.Serialization;
using Json = System.Text.Json.JsonSerializer;

namespace Tessary.Platform.Serialization;

/// <summary>For a member that is declared as an interface: it is read as a <typeparamref name="T"/>, and written as what it is.</summary>
public sealed class ConcreteConverter<T> : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) => true;

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Member<>).MakeGenericType(typeof(T), typeToConvert))!;

    sealed class Member<TDeclared> : JsonConverter<TDeclared>
    {
        public override TDeclared? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            (TDeclared?)Json.Deserialize(ref reader, typeof(T), options);

        public override void Write(Utf8JsonWriter writer, TDeclared value, JsonSerializerOptions options) =>
            Json.Serialize<object?>(writer, value, options);
    }
}
