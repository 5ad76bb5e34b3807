namespace Tessary.Platform.Store.API.Models;

/// <summary>The part of an order that says that the game's own server deals with it.</summary>
sealed record MetagameOrder;
