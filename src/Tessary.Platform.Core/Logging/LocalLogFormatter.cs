using System.Text.Json;

namespace Tessary.Platform.Logging;

/// <summary>For a person: the message, and its record below it. For a program: the record in one line.</summary>
public sealed class LocalLogFormatter(bool enableHumanReadableOutput) : IFormatter
{
    static readonly JsonSerializerOptions Indented = new(JsonFormatter.Compact) { WriteIndented = true };

    public string Format(object? value) => enableHumanReadableOutput && value is LogMessage line
        ? $"{line.Message}\n{JsonSerializer.Serialize(value, Indented)}"
        : JsonSerializer.Serialize(value, JsonFormatter.Compact);
}
