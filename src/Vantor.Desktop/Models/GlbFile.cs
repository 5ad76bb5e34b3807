using System.Runtime.InteropServices;
using System.Text.Json;

namespace Vantor.Desktop.Models;

/// <summary>A binary glTF file as our art scripts write it: a description in JSON, and tightly packed arrays that it points to.</summary>
sealed class GlbFile : IDisposable
{
    const int DescriptionStart = 20, ChunkHead = 8;

    readonly JsonDocument _description;
    readonly ReadOnlyMemory<byte> _arrays;

    public GlbFile(byte[] bytes)
    {
        if (bytes.Length < DescriptionStart || !bytes.AsSpan().StartsWith("glTF"u8))
            throw new InvalidDataException("It is no binary glTF file.");
        int length = BitConverter.ToInt32(bytes, DescriptionStart - ChunkHead);
        _description = JsonDocument.Parse(bytes.AsMemory(DescriptionStart, length));
        _arrays = bytes.AsMemory(DescriptionStart + length + ChunkHead);
    }

    /// <summary>One of the lists at the top of the description, such as "nodes"; empty if the file has none.</summary>
    public JsonElement[] List(string name) => _description.RootElement.TryGetProperty(name, out JsonElement list) ? [.. list.EnumerateArray()] : [];

    /// <summary>The array whose number stands in a property; empty without that property.</summary>
    public ReadOnlySpan<T> Array<T>(JsonElement owner, string property) where T : unmanaged
    {
        if (!owner.TryGetProperty(property, out JsonElement number))
            return [];
        JsonElement accessor = _description.RootElement.GetProperty("accessors")[number.GetInt32()];
        JsonElement view = _description.RootElement.GetProperty("bufferViews")[accessor.GetProperty("bufferView").GetInt32()];
        int start = view.TryGetProperty("byteOffset", out JsonElement offset) ? offset.GetInt32() : 0;
        ReadOnlySpan<T> values = MemoryMarshal.Cast<byte, T>(_arrays.Span.Slice(start, view.GetProperty("byteLength").GetInt32()));
        return values.Length == accessor.GetProperty("count").GetInt32()
            ? values
            : throw new InvalidDataException($"Its {property} is no plain array of {typeof(T).Name}.");
    }

    public void Dispose() => _description.Dispose();
}
