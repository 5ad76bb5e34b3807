/*
 * Turns protocol-buffer messages into bytes and back, in the form fixed at construction. Encode
 * casts to IMessage, and Decode finds the parser through the descriptor of a freshly made message.
 * An undefined form throws both ways, except that a null message gives null before the form is
 * looked at.
 */
using System.Text;
using Google.Protobuf;

namespace Karrow;

/// <summary>Protocol-buffer messages, in their binary or their JSON form.</summary>
public sealed class ProtobufSerializer(ProtobufSerializer.SerializationFormat format) : IKarrowSerializer
{
    public enum SerializationFormat { Json, Protobuf }

    /// <summary>
    /// Also writes plain fields that hold their default, so a number that is 0 still appears in the
    /// JSON.
    /// </summary>
    static readonly JsonFormatter WithDefaultValues = new(JsonFormatter.Settings.Default.WithFormatDefaultValues(true));

    static InvalidOperationException UndefinedFormat => new("Undefined SerializationFormat");

    public static bool IsMessage(Type type) => type.IsAssignableTo(typeof(IMessage));

    /// <summary>No message is no bytes.</summary>
    public byte[]? Encode(object? message) => message is null ? null : format switch
    {
        SerializationFormat.Json => Encoding.UTF8.GetBytes(WithDefaultValues.Format((IMessage)message)),
        SerializationFormat.Protobuf => ((IMessage)message).ToByteArray(),
        _ => throw UndefinedFormat,
    };

    public T Decode<T>(byte[] buffer) => (T)Decode(buffer, typeof(T));

    public IMessage Decode(byte[] buffer, Type type)
    {
        // The type must have a public constructor without parameters. The instance serves only to
        // reach the descriptor, since the type is known only at run time.
        MessageParser parser = ((IMessage)Activator.CreateInstance(type)!).Descriptor.Parser;
        // An empty buffer is a valid binary message with its fields at their defaults, but it is
        // no valid JSON.
        return format switch
        {
            SerializationFormat.Json => parser.ParseJson(Encoding.UTF8.GetString(buffer)),
            SerializationFormat.Protobuf => parser.ParseFrom(buffer),
            _ => throw UndefinedFormat,
        };
    }
}
