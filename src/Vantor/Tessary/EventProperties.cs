using System.Collections;

namespace Vantor.Tessary;

/// <summary>The properties of one event, as texts, in the order in which they were added.</summary>
public sealed class EventProperties : IEnumerable<KeyValuePair<string, string?>>
{
    readonly OrderedDictionary<string, string?> _texts = [];

    public IReadOnlyDictionary<string, string?> Texts => _texts;

    public void Add(AnalyticsPropertyName name, object? value) => Add(name.ToString(), value);

    public void Add(AnalyticsSharedPropertyName name, object? value) => Add(name.ToString(), value);

    /// <summary>For keys that are put together, such as "enemy_0_Id".</summary>
    public void Add(string key, object? value) => _texts.Add(key, value?.ToString());

    /// <summary>Adds a group that several events share.</summary>
    public void Add(IEnumerable<KeyValuePair<string, string?>> group)
    {
        foreach ((string key, string? text) in group)
            _texts.Add(key, text);
    }

    public IEnumerator<KeyValuePair<string, string?>> GetEnumerator() => _texts.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
