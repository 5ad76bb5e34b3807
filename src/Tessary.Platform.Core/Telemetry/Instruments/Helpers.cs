namespace Tessary.Platform.Telemetry.Instruments;

/// <summary>The names and tags that the collector accepts.</summary>
public static class Helpers
{
    public static string GetMetricFullName(string? name, string? unit) =>
        string.Join('_', new[] { name, unit }.Where(part => !string.IsNullOrWhiteSpace(part)));

    public static string SanitizeMetricName(string text) => Sanitize(text, "_.");

    public static string SanitizeTag(string text) => Sanitize(text, "_./-");

    /// <summary>The game is told by a tag, so its id doesn't enter the name.</summary>
    public static string GetMetricFullyQualifiedName(string? gameId, string? metric, string? unit) =>
        SanitizeMetricName(GetMetricFullName(metric, unit));

    static string Sanitize(string text, string signs) =>
        string.Concat(text.ToLowerInvariant().Select(letter => char.IsAsciiLetterOrDigit(letter) || signs.Contains(letter) ? letter : '_'));
}
