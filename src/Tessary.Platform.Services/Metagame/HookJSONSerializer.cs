/*
 * Carries hook arguments as JSON without type names, so a reader finds its argument by trying.
 * Marshal encodes each value to text and then encodes the array of texts; Unmarshal undoes the
 * outer layer and returns the first text that TryParse can read strictly as the wanted type, or
 * null.
 */
using System.Text;
using System.Text.Json;
using Tessary.Platform.Metagame.Serializers;

namespace Tessary.Platform.Metagame;

/// <summary>A JSON array of strings, each of which holds the JSON text of one value.</summary>
public sealed class HookJSONSerializer : IHookSerializer
{
    readonly ProtoJsonSerializer _jsonSerializer = new();

    public object? Unmarshal(byte[] additionalArgs, Type type)
    {
        string[] texts = _jsonSerializer.Decode<string[]?>(additionalArgs) ?? throw new JsonException("The arguments are no list.");
        return texts.Select(text => TryParse(text, type)).FirstOrDefault(value => value != null);
    }

    /// <summary>
    /// Encoded twice: the number 7 lies in the array as the string "7".
    /// </summary>
    public byte[] Marshal(object[] values) =>
        _jsonSerializer.Encode(Array.ConvertAll(values, value => Encoding.UTF8.GetString(_jsonSerializer.Encode(value))));

    public object? TryParse(string text, Type type)
    {
        try
        {
            return _jsonSerializer.DecodeStrict(text, type);
        }
        catch (NonStrictException)
        {
            // Only a strict mismatch means "try the next one"; other exceptions leave Unmarshal.
            return null;
        }
    }
}
