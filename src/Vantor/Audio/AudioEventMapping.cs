using System.Diagnostics.CodeAnalysis;
using Vantor.GameData;
using Vantor.GameData.Tuning;

namespace Vantor.Audio;

/// <summary>
/// The audio events by name. Each file in "effects" is one; those that differ only in a number at the end are variants of one.
/// "Tuning/AudioEvents.json" lists events with special needs.
/// </summary>
public static class AudioEventMapping
{
    static readonly Cached<Dictionary<string, AudioClipWithProperties>> Events = new(Read);

    public static IReadOnlyDictionary<string, AudioClipWithProperties> All => Events.Value;

    public static bool TryGet(string eventName, [NotNullWhen(true)] out AudioClipWithProperties? clip) =>
        Events.Value.TryGetValue(eventName, out clip);

    static Dictionary<string, AudioClipWithProperties> Read()
    {
        var events = TuningFile.Read<Dictionary<string, AudioClipWithProperties>>("AudioEvents");
        foreach (var variants in Game.Current.Assets.List("effects", "*.ogg").Select(file => Path.GetFileNameWithoutExtension(file)).GroupBy(WithoutNumber))
            events[variants.Key] = events.GetValueOrDefault(variants.Key, new()) with { Clips = [.. variants] };
        return events;
    }

    static string WithoutNumber(string file) => file.TrimEnd([.. "_0123456789"]);
}
