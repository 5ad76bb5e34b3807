namespace Tessary.Platform.Metagame;

/// <summary>A player's id and the token that proves it. Two are the same when both of these are.</summary>
public class Player : IReadOnlyPlayer
{
    public const int ShortIDLength = 8;

    public string? Id { get; set; }
    public string? SecurityToken { get; set; }
    public string ShortId => (Id ?? "")[..ShortIDLength];

    public override bool Equals(object? obj) => obj is Player other && (other.Id, other.SecurityToken) == (Id, SecurityToken);

    public override int GetHashCode() => unchecked((Id?.GetHashCode() ?? 0) * 33) ^ (SecurityToken?.GetHashCode() ?? 0);
}
