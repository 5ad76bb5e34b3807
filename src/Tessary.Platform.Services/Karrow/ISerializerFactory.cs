namespace Karrow;

/// <summary>Makes the serializers of a client's requests, notifications and pushes.</summary>
public interface ISerializerFactory
{
    IKarrowSerializer CreateJsonSerializer();

    IKarrowSerializer CreateProtobufSerializer(ProtobufSerializer.SerializationFormat format);
}
