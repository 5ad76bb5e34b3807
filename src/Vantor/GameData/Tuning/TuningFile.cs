/*
 * Turns a named JSON file into a tuning record: Read passes the shared Values options to the
 * game's assets. Those options send colours, vectors and quaternions through WrittenAs, which
 * reads the written form first and then converts it. LeaveOutComputedProperties adjusts the type
 * contracts that the strict member check relies on.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Vantor.GameData.Tuning;

/// <summary>Reads the files in "Tuning/". Colours are written "#rrggbb", vectors as lists.</summary>
static class TuningFile
{
    /// <summary>
    /// The vector constructors throw on a list that is too short and ignore surplus numbers, so [1,
    /// 2, 3] read as a Vector2 gives (1, 2).
    /// </summary>
    static readonly JsonSerializerOptions Values = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,   // a misspelt name must not silently keep its default
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutComputedProperties } },
        Converters =
        {
            new JsonStringEnumConverter(),
            new WrittenAs<string, Colour>(Colour.Parse),
            new WrittenAs<float[], Vector2>(numbers => new(numbers)),
            new WrittenAs<float[], Vector3>(numbers => new(numbers)),
            new WrittenAs<float[], Quaternion>(numbers => new Vector4(numbers).AsQuaternion()),
        },
    };

    public static T Read<T>(string name) => Game.Current.Assets.Json<T>($"Tuning/{name}.json", Values);

    static void LeaveOutComputedProperties(JsonTypeInfo type)
    {
        // A property with neither a setter nor a constructor parameter can't be filled. Once
        // removed, its name in a file counts as unmapped and fails the load instead of being
        // skipped. ToList takes a copy first, because removing during the enumeration would throw.
        foreach (JsonPropertyInfo computed in type.Properties.Where(property => property is { Set: null, AssociatedParameter: null }).ToList())
            type.Properties.Remove(computed);
    }

    sealed class WrittenAs<TWritten, TValue>(Func<TWritten, TValue> convert) : JsonConverter<TValue>
    {
        public override TValue Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            convert(JsonSerializer.Deserialize<TWritten>(ref reader, options) ?? throw new JsonException($"A {type.Name} can't be null."));

        public override void Write(Utf8JsonWriter writer, TValue value, JsonSerializerOptions options) =>
            throw new NotSupportedException("The game never writes its tuning.");
    }
}
