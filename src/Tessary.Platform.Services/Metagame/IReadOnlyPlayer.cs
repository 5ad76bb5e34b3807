namespace Tessary.Platform.Metagame;

/// <summary>A player as the authentication hooks see him.</summary>
public interface IReadOnlyPlayer
{
    string? Id { get; }
    string? SecurityToken { get; }
    string ShortId { get; }
}
