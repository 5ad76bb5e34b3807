using System.Globalization;
using System.Text;

namespace Karrow;

/// <summary>For callers who write and read the text themselves.</summary>
public sealed class LegacyJsonSerializer : IKarrowSerializer
{
    public byte[]? Encode(object? message) => message is null ? null : Encoding.UTF8.GetBytes((string)message);

    public T Decode<T>(byte[] buffer) => (T)Convert.ChangeType(Encoding.UTF8.GetString(buffer), typeof(T), CultureInfo.InvariantCulture);
}
