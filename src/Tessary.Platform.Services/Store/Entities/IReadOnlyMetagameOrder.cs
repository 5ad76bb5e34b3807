namespace Tessary.Platform.Store.Entities;

/// <summary>An order that the game's own server deals with.</summary>
public interface IReadOnlyMetagameOrder : IReadOnlyOrder;
