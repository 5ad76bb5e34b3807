using System.Text.Json.Serialization;

namespace Tessary.Platform.Account;

/// <summary>The answer to a <see cref="CreateRequest"/>.</summary>
sealed record CreateResponse([property: JsonPropertyName("account")] PlayerAccount? Account);
