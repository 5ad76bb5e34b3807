using System.Buffers.Binary;

namespace Vantor.Desktop.Audio;

/// <summary>Checks the pages of a sound file. Raylib would try for ever to fill its buffer from one whose pages are damaged.</summary>
static class OggFile
{
    const int ChecksumStart = 22, ChecksumEnd = 26, SegmentCount = 26, HeadSize = 27;
    const uint Polynomial = 0x04C11DB7;

    static readonly uint[] Remainders = [.. Enumerable.Range(0, 256).Select(RemainderOf)];

    public static bool IsWhole(ReadOnlySpan<byte> file)
    {
        do
        {
            int length = LengthOfPage(file);
            if (length > file.Length || !IsSound(file[..length]))
                return false;
            file = file[length..];
        }
        while (!file.IsEmpty);
        return true;
    }

    /// <summary>The head is followed by the lengths of the page's segments, a byte each.</summary>
    static int LengthOfPage(ReadOnlySpan<byte> rest)
    {
        if (rest.Length < HeadSize || rest.Length < HeadSize + rest[SegmentCount])
            return int.MaxValue;
        int length = HeadSize;
        foreach (byte segment in rest.Slice(HeadSize, rest[SegmentCount]))
            length += 1 + segment;
        return length;
    }

    static bool IsSound(ReadOnlySpan<byte> page)
    {
        uint sum = 0;
        for (int i = 0; i < page.Length; i++)
            sum = (sum << 8) ^ Remainders[(sum >> 24) ^ (i is >= ChecksumStart and < ChecksumEnd ? 0u : page[i])];
        return page.StartsWith("OggS"u8) && sum == BinaryPrimitives.ReadUInt32LittleEndian(page[ChecksumStart..]);
    }

    static uint RemainderOf(int value) =>
        Enumerable.Range(0, 8).Aggregate((uint)value << 24, (rest, _) => (rest << 1) ^ (rest >> 31 == 0 ? 0 : Polynomial));
}
