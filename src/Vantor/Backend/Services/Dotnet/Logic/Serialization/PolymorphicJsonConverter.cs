/*
 * The constructor builds a table from tag to concrete class, by scanning the root's module or from
 * a given list. Write takes the tag from the value's runtime type, and Read looks the tag up in
 * the table, so writer and reader must agree on short or full names. The tag has to come before
 * the value, because Read chooses the type from it without looking ahead.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor.Backend.Services.Dotnet.Logic.Serialization;

/// <summary>Writes a member of a family of types as {"type":name,"value":{...}}, and reads exactly that.</summary>
public abstract class PolymorphicJsonConverter<TRoot> : JsonConverter<TRoot> where TRoot : class
{
    const string PropertyType = "type", PropertyValue = "value";

    readonly bool _useFullName;
    readonly Dictionary<string, Type> _types;

    /// <summary>Finds the family by scanning the root's assembly: keep it there, and don't trim the published program.</summary>
    protected PolymorphicJsonConverter(bool useFullName = false)
        : this([.. typeof(TRoot).Module.GetTypes().Where(IsOfFamily)], useFullName) { }

    protected PolymorphicJsonConverter(Type[] types, bool useFullName = false)
    {
        if (Array.Find(types, type => !type.IsAssignableTo(typeof(TRoot))) is { } stranger)
            throw new ArgumentException($"Type {stranger} is not assignable to {typeof(TRoot)}");
        _useFullName = useFullName;
        // Throws if two types share a tag, as classes of the same name in different namespaces do
        // unless full names are used.
        _types = types.ToDictionary(TagOf);
    }

    public override void Write(Utf8JsonWriter writer, TRoot value, JsonSerializerOptions options)
    {
        ArgumentNullException.ThrowIfNull(value);
        writer.WriteStartObject();
        writer.WriteString(PropertyType, TagOf(value.GetType()));
        writer.WritePropertyName(PropertyValue);
        // The runtime type is passed on purpose: under TRoot the serializer would pick this
        // converter again and never end.
        JsonSerializer.Serialize(writer, value, value.GetType(), options);
        writer.WriteEndObject();
    }

    public override TRoot? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        Expect(reader.TokenType == JsonTokenType.StartObject, "start of object");
        ReadName(ref reader, PropertyType);
        string? typeName = reader.Read() ? reader.GetString() : null;
        Expect(!string.IsNullOrEmpty(typeName), "non-empty type name");
        ReadName(ref reader, PropertyValue);
        // Only types in the table can be created; the text is never resolved as a type name by
        // itself.
        if (!_types.TryGetValue(typeName!, out Type? type))
            throw new ArgumentOutOfRangeException(nameof(typeName), typeName, $"There is no such {typeof(TRoot).Name}.");
        // This leaves the reader on the value's last token, so the next Read must find the
        // wrapper's closing brace.
        var value = (TRoot?)JsonSerializer.Deserialize(ref reader, type, options);
        Expect(reader.Read() && reader.TokenType == JsonTokenType.EndObject, "end of object");
        return value;
    }

    string TagOf(Type type) => _useFullName ? type.FullName! : type.Name;

    /// <summary>
    /// A root that is itself concrete is left out, since its value would be handed back to this
    /// converter.
    /// </summary>
    static bool IsOfFamily(Type type) => type is { IsClass: true, IsAbstract: false } && type != typeof(TRoot) && type.IsAssignableTo(typeof(TRoot));

    static void ReadName(ref Utf8JsonReader reader, string name)
    {
        Expect(reader.Read() && reader.TokenType == JsonTokenType.PropertyName, "property name");
        Expect(reader.ValueTextEquals(name), $"property {name}");
    }

    static void Expect(bool isThere, string what)
    {
        if (!isThere)
            throw new JsonException($"Expected {what}");
    }
}
