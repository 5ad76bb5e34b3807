using System.Text.Json.Serialization;

namespace Tessary.Platform.Account.Entities.Models;

/// <summary>The answer to an authentication. Its status says all; the body isn't looked at.</summary>
sealed record AuthenticateResponse([property: JsonPropertyName("accountId")] string? Id);
