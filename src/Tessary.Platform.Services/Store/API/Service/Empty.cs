namespace Tessary.Platform.Store.API.Service;

/// <summary>An answer of which only the status counts.</summary>
sealed record Empty;
