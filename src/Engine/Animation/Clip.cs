using System.Globalization;

namespace Engine;

/// <summary>The timing of an animation, which the game needs also without a window. Its events are in the order of their times.</summary>
public sealed record Clip(string Name, float Seconds, bool Loops, IReadOnlyList<ClipEvent> Events)
{
    /// <summary>
    /// Reads a ".clips" file. A line has the name, the seconds, perhaps the word <c>loop</c>, and then times with their events; # begins a remark.
    /// <code>Run  0.6 loop  0.15 FootStep  0.45 FootStep</code>
    /// </summary>
    public static IReadOnlyDictionary<string, Clip> ReadAll(string text)
    {
        Dictionary<string, Clip> clips = [];
        foreach (string line in text.Split('\n', StringSplitOptions.TrimEntries))
        {
            Queue<string> words = new(line.Split('#')[0].Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries));
            if (words.Count > 0 && (Parse(words) is not { } clip || !clips.TryAdd(clip.Name, clip)))
                throw new FormatException($"The line '{line}' doesn't describe a new clip.");
        }
        return clips;
    }

    static Clip? Parse(Queue<string> words)
    {
        string name = words.Dequeue();
        if (!TakeNumber(words, out float seconds) || seconds <= 0)
            return null;
        bool loops = words.TryPeek(out string? next) && next == "loop";
        if (loops)
            words.Dequeue();

        List<ClipEvent> events = [];
        while (words.Count > 0)
        {
            if (!TakeNumber(words, out float time) || !words.TryDequeue(out string? what))
                return null;
            events.Add(new(time, what));
        }
        return new(name, seconds, loops, events.OrderBy(each => each.Time).ToArray());
    }

    static bool TakeNumber(Queue<string> words, out float number) =>
        float.TryParse(words.Count > 0 ? words.Dequeue() : "", CultureInfo.InvariantCulture, out number);
}
