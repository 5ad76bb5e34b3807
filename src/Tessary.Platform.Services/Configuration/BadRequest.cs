/*
 * Lists the rejected fields of a request, as ErrorDetailsConverter reads them.
 */
namespace Tessary.Platform.Configuration;

/// <summary>What was wrong with the request.</summary>
public sealed record BadRequest(IReadOnlyList<FieldViolation>? FieldViolations) : SingleError
{
    /// <summary>
    /// A null or empty list gives empty text.
    /// </summary>
    public override string ToString() => FieldViolations is { Count: > 0 }
        ? $"Field violations:{string.Concat(FieldViolations.Select(violation => $"\n{violation.Field} = {violation.Description}"))}"
        : "";
}
