using System.Text;

namespace Karrow;

/// <summary>A map as the JSON object that the server expects: no blanks, and only seven characters escaped.</summary>
static class HandshakeText
{
    const string Special = "\"\\\b\f\n\r\t";
    const string Escapes = "\"\\bfnrt";

    public static string Of(IEnumerable<KeyValuePair<string, string?>> entries) =>
        $"{{{string.Join(',', entries.Select(entry => $"{Quote(entry.Key)}:{Quote(entry.Value)}"))}}}";

    static string Quote(string? text)
    {
        if (text is null)
            return "null";
        var quoted = new StringBuilder("\"");
        foreach (char character in text)
        {
            if (Special.IndexOf(character) is >= 0 and int index)
                quoted.Append('\\').Append(Escapes[index]);
            else
                quoted.Append(character);
        }
        return quoted.Append('"').ToString();
    }
}
