namespace Tessary.Platform;

/// <summary>A failure that a service reports to the game. Two are the same when their code and message are, whatever their metadata.</summary>
public class Error
{
    /// <summary>For readers that fill in the members themselves.</summary>
    public Error() { }

    public Error(string? code, string? message, IReadOnlyDictionary<string, object?>? metadata = null) =>
        (Code, Message, Metadata) = (code, message, metadata ?? new Dictionary<string, object?>());

    public string? Code { get; init; }
    public string? Message { get; init; }
    public IReadOnlyDictionary<string, object?>? Metadata { get; init; }

    public Error WithMetadata(IReadOnlyDictionary<string, object?>? metadata) => new(Code, Message, metadata);

    public override bool Equals(object? obj) => obj is Error other && other.GetType() == GetType() && (other.Code, other.Message) == (Code, Message);

    public override int GetHashCode() => unchecked((Code?.GetHashCode() ?? 0) * 397) ^ (Message?.GetHashCode() ?? 0);

    public override string ToString() =>
        $"Error: [{Code}] {Message}{string.Concat(Metadata?.Select(entry => $"\n- {entry.Key}: {entry.Value}") ?? [])}";
}
