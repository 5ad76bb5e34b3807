namespace Tessary.Platform.Metagame.Utils;

/// <summary>An error's metadata as the log shows it.</summary>
static class MetadataText
{
    public static string Of(IDictionary<string, object?>? metadata) =>
        string.Join(", ", metadata?.Select(entry => $"{entry.Key}: {entry.Value}") ?? []);
}
