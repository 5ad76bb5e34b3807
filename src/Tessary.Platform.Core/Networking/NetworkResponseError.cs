namespace Tessary.Platform.Networking;

/// <summary>Why a request counts as failed.</summary>
/// <param name="Reason">The same for a human being, such as what is wrong with a certificate.</param>
public readonly record struct NetworkResponseError(string Message, string? Reason = null);
