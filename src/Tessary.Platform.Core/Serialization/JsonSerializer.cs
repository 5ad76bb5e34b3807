using System.Text.Json;
using Tessary.Persistency;

namespace Tessary.Platform.Serialization;

/// <summary>Files as JSON in UTF-8.</summary>
public sealed class JsonSerializer(JsonSerializerOptions settings) : ISerializer
{
    public JsonSerializer() : this(PlatformJson.Options) { }

    public T? DeserializeObject<T>(byte[] serializedObj) => (T?)DeserializeObject(serializedObj, typeof(T));

    public object? DeserializeObject(byte[] serializedObj, Type type) => PlatformJson.Read(serializedObj, type, settings);

    public byte[] SerializeObject(object? obj) => PlatformJson.Write(obj, settings);
}
