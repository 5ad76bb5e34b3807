namespace Tessary.Platform.Networking;

/// <summary>Why a request counts as failed.</summary>
public readonly record struct NetworkResponseError(string Message);
