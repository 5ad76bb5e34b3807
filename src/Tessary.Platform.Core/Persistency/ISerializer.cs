namespace Tessary.Persistency;

/// <summary>The form that objects take in a file.</summary>
public interface ISerializer
{
    T? DeserializeObject<T>(byte[] serializedObj);

    object? DeserializeObject(byte[] serializedObj, Type type);

    byte[] SerializeObject(object? obj);
}
