using System.Text;
using Google.Protobuf;
using Karrow;
using JsonException = System.Text.Json.JsonException;

namespace Tessary.Platform.Metagame.Serializers;

/// <summary>JSON for protocol-buffer messages and other objects alike. A member that the type lacks is an error.</summary>
public sealed class ProtoJsonSerializer : IKarrowSerializer
{
    readonly ProtobufSerializer _innerProtoJsonSerializer = new(ProtobufSerializer.SerializationFormat.Json);
    readonly JsonSerializer _jsonSerializer = new();

    public byte[] Encode(object? value) => value is IMessage ? _innerProtoJsonSerializer.Encode(value)! : _jsonSerializer.Encode(value);

    public T Decode<T>(byte[] buffer) => Decode(buffer, typeof(T)) is T value ? value : default!;

    /// <summary>Throws a <see cref="NonStrictException"/> for a text that was meant for another type.</summary>
    public object? DecodeStrict(string jsonString, Type type)
    {
        try
        {
            return Decode(Encoding.UTF8.GetBytes(jsonString), type);
        }
        catch (Exception error) when (error is InvalidProtocolBufferException or JsonException or NotSupportedException)
        {
            throw new NonStrictException(error.Message);
        }
    }

    object? Decode(byte[] buffer, Type type) =>
        ProtobufSerializer.IsMessage(type) ? _innerProtoJsonSerializer.Decode(buffer, type) : _jsonSerializer.Decode(buffer, type);
}
