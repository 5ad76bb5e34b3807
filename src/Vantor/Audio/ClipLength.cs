using System.Buffers.Binary;
using System.Collections.Concurrent;
using Vantor.GameData;

namespace Vantor.Audio;

/// <summary>Tells how long a file in "effects" plays, without decoding it.</summary>
static class ClipLength
{
    /// <summary>In bytes from the start of an Ogg page: the first has the samples per second, each the number of samples up to its end.</summary>
    const int SampleRateAt = 40, SamplesAt = 6;

    static readonly Cached<ConcurrentDictionary<string, float>> Known = new(() => []);

    /// <summary>0 for a missing or broken file, which the window reports when it comes to play it.</summary>
    public static float SecondsOf(string clip) => Known.Value.GetOrAdd(clip, static (clip, assets) =>
    {
        string file = $"effects/{clip}.ogg";
        return assets.Has(file) ? Measure(assets.Bytes(file)) : 0;
    }, Game.Current.Assets);

    static float Measure(ReadOnlySpan<byte> file)
    {
        int lastPage = file.LastIndexOf("OggS"u8);
        if (lastPage < SampleRateAt + sizeof(int) || lastPage + SamplesAt + sizeof(long) > file.Length)
            return 0;
        long samples = BinaryPrimitives.ReadInt64LittleEndian(file[(lastPage + SamplesAt)..]);
        return samples / (float)BinaryPrimitives.ReadInt32LittleEndian(file[SampleRateAt..]);
    }
}
