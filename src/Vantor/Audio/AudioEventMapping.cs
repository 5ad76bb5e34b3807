using System.Diagnostics.CodeAnalysis;
using Vantor.GameData;
using Vantor.GameData.Tuning;

namespace Vantor.Audio;

/// <summary>The audio events by name. Each file in "effects" is one; "Tuning/AudioEvents.json" lists those with special needs.</summary>
public static class AudioEventMapping
{
    static readonly Cached<Dictionary<string, AudioClipWithProperties>> Events = new(Read);

    public static IReadOnlyDictionary<string, AudioClipWithProperties> All => Events.Value;

    public static bool TryGet(string eventName, [NotNullWhen(true)] out AudioClipWithProperties? clip) =>
        Events.Value.TryGetValue(eventName, out clip);

    static Dictionary<string, AudioClipWithProperties> Read()
    {
        var events = TuningFile.Read<Dictionary<string, AudioClipWithProperties>>("AudioEvents");
        foreach (string file in Game.Current.Assets.List("effects", "*.ogg"))
            events.TryAdd(Path.GetFileNameWithoutExtension(file), new());
        return events.ToDictionary(named => named.Key, named => named.Value.Clips is [] ? named.Value with { Clips = [named.Key] } : named.Value);
    }
}
