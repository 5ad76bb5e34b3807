using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tessary.Platform;

/// <summary>JSON as the services and their files speak it: names as declared and read in any case, fields too, nulls written, no blanks.</summary>
public static class PlatformJson
{
    public static JsonSerializerOptions Options { get; } = Lenient();

    public static byte[] Write(object? value, JsonSerializerOptions? options = null) =>
        JsonSerializer.SerializeToUtf8Bytes(value, options ?? Options);

    public static T? Read<T>(ReadOnlySpan<byte> json) => (T?)Read(json, typeof(T));

    public static object? Read(ReadOnlySpan<byte> json, Type type, JsonSerializerOptions? options = null)
    {
        ReadOnlySpan<byte> mark = Encoding.UTF8.Preamble;
        return JsonSerializer.Deserialize(json.StartsWith(mark) ? json[mark.Length..] : json, type, options ?? Options);
    }

    static JsonSerializerOptions Lenient() => new()
    {
        PropertyNameCaseInsensitive = true,
        IncludeFields = true,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };
}
