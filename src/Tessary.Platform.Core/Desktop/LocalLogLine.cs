using System.Text.Json;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Desktop;

/// <summary>One line of the <see cref="LocalLog"/>.</summary>
public sealed record LocalLogLine(DateTimeOffset Time, string Source, string What, IReadOnlyDictionary<string, string?> Fields)
{
    public string ToJson() => JsonSerializer.Serialize(this, JsonFormatter.Compact);
}
