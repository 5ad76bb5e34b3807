namespace Tessary.Platform.Clans.Entities;

/// <summary>A clan in one of a player's lists.</summary>
public interface IReadOnlyPlayerClanInfo
{
    string? Name { get; }
    string? PublicID { get; }
}
