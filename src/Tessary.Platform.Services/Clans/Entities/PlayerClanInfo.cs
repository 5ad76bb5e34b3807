namespace Tessary.Platform.Clans.Entities;

/// <inheritdoc cref="IReadOnlyPlayerClanInfo"/>
public record struct PlayerClanInfo(string? Name, string? PublicID) : IReadOnlyPlayerClanInfo;
