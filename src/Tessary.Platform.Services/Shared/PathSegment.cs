namespace Tessary.Platform.Shared;

/// <summary>Ids in addresses, where they must never change what is asked for.</summary>
static class PathSegment
{
    public static string Of(string? id) => Uri.EscapeDataString(id ?? "");

    /// <summary>No escaping helps against these two: the URI type takes them as steps in the path even then.</summary>
    public static bool IsDots(string? id) => id is "." or "..";
}
