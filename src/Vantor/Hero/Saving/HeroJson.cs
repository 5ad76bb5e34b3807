using System.Buffers;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Vantor.Hero.Saving;

/// <summary>The hero's half of the save: one JSON object of the members marked <see cref="SavedAttribute"/>.</summary>
static class HeroJson
{
    /// <summary>No naming policy: names are saved as they are written, underscores included.</summary>
    public static readonly JsonSerializerOptions Options = new() { IncludeFields = true, RespectNullableAnnotations = true };

    sealed record Member(string Name, int Line, Type Type, Func<object, object?> Get, Action<object, object> Set);

    static readonly Member[] Members =
    [
        .. typeof(CharacterData).GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Select(Describe).OfType<Member>().OrderBy(member => member.Line),
    ];

    public static string Write(CharacterData hero)
    {
        var bytes = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(bytes))
        {
            json.WriteStartObject();
            foreach (Member member in Members)
            {
                json.WritePropertyName(member.Name);
                JsonSerializer.Serialize(json, member.Get(hero), member.Type, Options);
            }
            json.WriteEndObject();
        }
        return Encoding.UTF8.GetString(bytes.WrittenSpan);
    }

    /// <summary>What the text lacks stays as it is, and what the hero lacks is ignored: saves of other versions load.</summary>
    public static void Overwrite(CharacterData hero, string text)
    {
        using var document = JsonDocument.Parse(text);
        foreach (Member member in Members)
        {
            if (document.RootElement.TryGetProperty(member.Name, out JsonElement saved) && saved.Deserialize(member.Type, Options) is { } value)
                member.Set(hero, value);
        }
    }

    static Member? Describe(MemberInfo member) => (member.GetCustomAttribute<SavedAttribute>(), member) switch
    {
        ({ } saved, FieldInfo field) => new(saved.Name ?? field.Name, saved.Line, field.FieldType, field.GetValue, field.SetValue),
        ({ } saved, PropertyInfo property) =>
            new(saved.Name ?? property.Name, saved.Line, property.PropertyType, property.GetValue, property.SetValue),
        _ => null,
    };
}
