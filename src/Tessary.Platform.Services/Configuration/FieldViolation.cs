namespace Tessary.Platform.Configuration;

/// <summary>What was wrong with one field of a request.</summary>
public readonly record struct FieldViolation(string? Field, string? Description);
