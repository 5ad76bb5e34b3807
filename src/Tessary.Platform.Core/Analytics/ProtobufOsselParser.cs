using System.Collections;
using System.Globalization;
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Google.Protobuf.WellKnownTypes;
using Enum = System.Enum;

namespace Tessary.Platform.Analytics;

/// <summary>
/// Flattens a message into the texts of an event. What is nested only looks like JSON: the receiver wants its strings unescaped.
/// </summary>
public static class ProtobufOsselParser
{
    const string Quote = "\"";

    public static string GetProtoName(IMessage? message) => message?.Descriptor.FullName ?? "";

    /// <summary>The fields that aren't at their default, in the order of their numbers and under the schema's names.</summary>
    public static OrderedDictionary<string, string?> ToStringMap(IMessage? message) =>
        message is null ? [] : new(FieldsOf(message, addValueQuotes: false));

    /// <summary>The text of one value, if it has one.</summary>
    /// <param name="fieldDescriptor">Names the value of an enumeration. Without it, or without a name, the number stands in.</param>
    public static string? ParseField(
        object? value, IMessage message, FieldDescriptor? fieldDescriptor, bool ignoreDefaultValues, bool addValueQuotes, bool forceAddQuotes)
    {
        if (ignoreDefaultValues && IsDefaultValue(value))
            return null;
        string? text = value switch
        {
            Enum choice => fieldDescriptor?.EnumType.FindValueByNumber(Convert.ToInt32(choice))?.Name ?? choice.ToString("D"),
            IList list => ParseRepeated(list, message),
            IDictionary map => ParseMap(map, message),
            string plain => plain,
            int or uint or long or ulong or double or float => Convert.ToString(value, CultureInfo.InvariantCulture),
            bool flag => flag ? "true" : "false",
            ByteString bytes => bytes.ToBase64(),
            IMessage inner => ParseMessage(inner),
            _ => null,
        };
        string quote = forceAddQuotes ? Quote : addValueQuotes ? QuoteForValue(value) : "";
        return text is null ? null : quote + text + quote;
    }

    /// <summary>A message that is there never counts as default, however empty it is.</summary>
    public static bool IsDefaultValue(object? value) => value switch
    {
        Enum choice => Convert.ToInt32(choice) == 0,
        _ => value is false or 0 or 0u or 0L or 0ul or 0f or 0d or "" or ByteString { IsEmpty: true } or ICollection { Count: 0 },
    };

    public static string ParseRepeated(IList list, IMessage message) =>
        $"[{string.Join(',', list.Cast<object?>().Select(item => ItemText(item, message)))}]";

    public static string ParseMap(IDictionary map, IMessage message) =>
        MapToJson(map.Keys.Cast<object>().Select(key => KeyValuePair.Create(KeyText(key, message), ItemText(map[key], message))));

    public static string ParseMessage(IMessage message) => message switch
    {
        Struct => JsonFormatter.Default.Format(message),
        Timestamp => JsonFormatter.Default.Format(message).Replace(Quote, ""),
        _ => MapToJson(FieldsOf(message, addValueQuotes: true).Select(field => KeyValuePair.Create(KeyText(field.Key, message), field.Value))),
    };

    public static string QuoteForValue(object? value) => value is string or ByteString or Enum or Timestamp ? Quote : "";

    /// <param name="entries">With whatever quotes they need already on them.</param>
    public static string MapToJson(IEnumerable<KeyValuePair<string, string?>> entries) =>
        $"{{{string.Join(',', entries.Select(entry => $"{entry.Key}:{entry.Value}"))}}}";

    static IEnumerable<KeyValuePair<string, string?>> FieldsOf(IMessage message, bool addValueQuotes)
    {
        foreach (FieldDescriptor field in message.Descriptor.Fields.InFieldNumberOrder())
        {
            object? value = field.Accessor.GetValue(message);
            if (ParseField(value, message, field, ignoreDefaultValues: true, addValueQuotes, forceAddQuotes: false) is { Length: > 0 } text)
                yield return new(field.Name, text);
        }
    }

    static string KeyText(object key, IMessage message) =>
        ParseField(key, message, null, ignoreDefaultValues: false, addValueQuotes: false, forceAddQuotes: true)!;

    static string? ItemText(object? item, IMessage message) =>
        ParseField(item, message, null, ignoreDefaultValues: false, addValueQuotes: true, forceAddQuotes: false);
}
