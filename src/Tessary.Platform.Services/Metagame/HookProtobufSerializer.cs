/*
 * Carries hook arguments as protobuf messages, each packed in an Any that names its type. Marshal
 * packs the values in order, and Unmarshal returns the first one whose name matches the wanted
 * type and which parses, or null.
 */
using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;
using Karrow;
using Protos.V1;
using Type = System.Type;

namespace Tessary.Platform.Metagame;

/// <summary>An <see cref="Intermediate"/> with one packed message for each value. It carries nothing but messages.</summary>
public sealed class HookProtobufSerializer : IHookSerializer
{
    /// <summary>
    /// Bytes that are no Intermediate throw here, while a single broken value inside is only
    /// skipped.
    /// </summary>
    public object? Unmarshal(byte[] additionalArgs, Type type) =>
        Intermediate.Parser.ParseFrom(additionalArgs).Values.Select(value => TryParse(value, type)).FirstOrDefault(value => value != null);

    /// <summary>
    /// A value that is no message makes the cast throw.
    /// </summary>
    public byte[] Marshal(object[] values) => new Intermediate { Values = { values.Cast<IMessage>().Select(Any.Pack) } }.ToByteArray();

    public object? TryParse(Any value, Type type)
    {
        try
        {
            // The empty instance is made only to reach the type's descriptor, which gives both the
            // name to compare and the parser.
            return ProtobufSerializer.IsMessage(type) && Activator.CreateInstance(type) is IMessage empty && value.Is(empty.Descriptor)
                ? empty.Descriptor.Parser.ParseFrom(value.Value)
                : null;
        }
        catch (Exception error) when (error is InvalidProtocolBufferException or MissingMethodException)
        {
            return null;
        }
    }
}
