using System.Text.Json.Serialization;

namespace Tessary.Platform.Configuration;

/// <summary>One detail of an error; as itself, one of a kind that isn't known here.</summary>
public record SingleError
{
    internal const string TypePrefix = "type.googleapis.com/google.rpc.";

    [JsonPropertyName("@type")]
    public string? Type { get; init; }

    public override string ToString() => $"No info for type {Type}";
}
