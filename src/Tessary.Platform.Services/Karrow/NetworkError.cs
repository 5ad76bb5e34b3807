namespace Karrow;

/// <summary>Why a connection failed or ended: a word for the kind of trouble, and a sentence.</summary>
public sealed record NetworkError(string? Error, string? Description);
