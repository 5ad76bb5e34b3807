using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>Writes a metric with its points under "sum", "gauge" or "histogram".</summary>
public sealed class MetricConverter : JsonConverter<Metric>
{
    public override Metric Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        throw new NotSupportedException("Metrics are only written, never read.");

    public override void Write(Utf8JsonWriter writer, Metric value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        writer.WriteString("description", value.Description);
        writer.WriteString("name", value.Name);
        writer.WriteString("unit", value.Unit);
        writer.WritePropertyName(value.MetricType.GetType().Name.ToLowerInvariant());
        JsonSerializer.Serialize<object>(writer, value.MetricType, options);
        writer.WriteEndObject();
    }
}
