/*
 * Makes a new serializer at each call; the JSON ones share the options given at construction, and
 * the protobuf ones take their form from the caller.
 */
using System.Text.Json;

namespace Karrow;

/// <summary>The usual serializers, with one setting for all JSON.</summary>
public sealed class SerializerFactory(JsonSerializerOptions settings) : ISerializerFactory
{
    public SerializerFactory() : this(JsonSerializer.DefaultSettings) { }

    public IKarrowSerializer CreateJsonSerializer() => new JsonSerializer(settings);

    public IKarrowSerializer CreateProtobufSerializer(ProtobufSerializer.SerializationFormat format) => new ProtobufSerializer(format);
}
