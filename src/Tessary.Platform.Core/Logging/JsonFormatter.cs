/*
 * Turns a value into single-line JSON with the platform's options, but leaves characters such as <
 * and + unescaped and readable.
 */
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Tessary.Platform.Logging;

/// <summary>Anything as one line of JSON.</summary>
public sealed class JsonFormatter : IFormatter
{
    internal static readonly JsonSerializerOptions Compact = new(PlatformJson.Options) { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public string Format(object? value) => JsonSerializer.Serialize(value, Compact);
}
