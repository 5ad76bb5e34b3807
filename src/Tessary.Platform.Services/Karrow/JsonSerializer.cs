using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tessary.Platform;
using Tessary.Platform.Shared;

namespace Karrow;

/// <summary>Any object as JSON text. Made without settings, it refuses members that the wanted type lacks.</summary>
public sealed class JsonSerializer(JsonSerializerOptions settings) : IKarrowSerializer
{
    /// <summary>As lenient as the platform's other services; unknown members are passed over.</summary>
    internal static readonly JsonSerializerOptions DefaultSettings = new(PlatformJson.Options)
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new AnyJsonConverter() },
    };

    static readonly JsonSerializerOptions StrictSettings = new(DefaultSettings) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    public JsonSerializer() : this(StrictSettings) { }

    public byte[] Encode(object? message) => PlatformJson.Write(message, settings);

    public T Decode<T>(byte[] buffer) => Decode(buffer, typeof(T)) is T value ? value : default!;

    /// <summary>No bytes are no object.</summary>
    public object? Decode(byte[] buffer, Type type) => buffer.Length == 0 ? null : PlatformJson.Read(buffer, type, settings);
}
