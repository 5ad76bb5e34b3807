using Karrow;
using Tessary.Platform.Metagame.Utils;

namespace Tessary.Platform.Metagame;

/// <summary>A request's error. Two are the same when their code, their message and the entries of their metadata are.</summary>
public class MetagameError(string? code, string? message, IDictionary<string, object?>? metadata) : IMetagameError
{
    static readonly DictionaryComparer<string, object?> Entries = new();

    public MetagameError() : this(null, null, new Dictionary<string, object?>()) { }

    internal MetagameError(KarrowError error)
        : this(error.Code, error.Msg, error.Metadata?.ToDictionary(entry => entry.Key, object? (entry) => entry.Value) ?? []) { }

    public string? Code { get; set; } = code;
    public string? Message { get; set; } = message;
    public IDictionary<string, object?>? Metadata { get; set; } = metadata;

    public override bool Equals(object? obj) =>
        obj is MetagameError other && other.GetType() == GetType() && (other.Code, other.Message) == (Code, Message)
        && Entries.Equals(other.Metadata, Metadata);

    public override int GetHashCode() => unchecked((((Code?.GetHashCode() ?? 0) * 397) ^ (Message?.GetHashCode() ?? 0)) * 397);

    public override string ToString() => $"{Code}: {Message}";
}
