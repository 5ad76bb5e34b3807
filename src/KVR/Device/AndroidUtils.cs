using System.Globalization;

namespace KVR;

/// <summary>Values as a native library takes them.</summary>
public static class AndroidUtils
{
    /// <summary>A new map of texts, without the entries whose key or value would be empty.</summary>
    public static Dictionary<string, string> HashMapFromDictionary(IReadOnlyDictionary<string, object?>? parameters)
    {
        Dictionary<string, string> map = [];
        foreach ((string key, object? value) in parameters?.AsEnumerable() ?? [])
        {
            if (!string.IsNullOrEmpty(key) && Convert.ToString(value, CultureInfo.InvariantCulture) is { Length: > 0 } text)
                map[key] = text;
        }
        return map;
    }
}
