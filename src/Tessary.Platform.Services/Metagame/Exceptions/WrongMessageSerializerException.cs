namespace Tessary.Platform.Metagame.Exceptions;

/// <summary>The arguments of a hook came in the other of the two encodings.</summary>
public sealed class WrongMessageSerializerException(Type expected, Type found, Exception innerException) : Exception(
    $"Received a message encoded as {FindSerializerType(found)} but expected  {FindSerializerType(expected)}. "
    + "Please, check if your client and server are using the same serializer type.",
    innerException)
{
    public static string FindSerializerType(Type serializer) =>
        serializer == typeof(HookJSONSerializer) ? "JSON" : serializer == typeof(HookProtobufSerializer) ? "Protobuf" : "Unknown Serializer Type";
}
