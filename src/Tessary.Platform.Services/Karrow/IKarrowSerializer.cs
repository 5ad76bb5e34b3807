namespace Karrow;

/// <summary>Turns messages into bytes and back.</summary>
public interface IKarrowSerializer
{
    byte[]? Encode(object? message);

    T Decode<T>(byte[] buffer);
}
