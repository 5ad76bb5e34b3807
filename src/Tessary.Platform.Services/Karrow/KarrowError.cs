namespace Karrow;

/// <summary>Why a request failed: the server's error record, or one that this library made.</summary>
public sealed record KarrowError(string Code, string Msg, IReadOnlyDictionary<string, string>? Metadata = null)
{
    /// <summary>What a disposed client answers.</summary>
    internal static KarrowError Exited() => Internal("karrow exited");

    internal static KarrowError Internal(string message) => new(KarrowConstants.KarrowInternalError, message);
}
