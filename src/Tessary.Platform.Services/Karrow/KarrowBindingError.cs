namespace Karrow;

/// <summary>How the transport ends a request without an answer: a return code, and the server's error record if it sent one.</summary>
public readonly record struct KarrowBindingError(int Code, byte[]? Buffer = null);
