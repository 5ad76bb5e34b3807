using System.Collections.Concurrent;
using System.Text.Json.Nodes;

namespace Loopback;

/// <summary>
/// The least of an authentication service: it creates accounts, and lets in whoever shows the token that it has given out.
/// Games propose an id; if it is taken, the new account gets another.
/// </summary>
public static class AccountService
{
    /// <summary>From now on a platform that logs in here succeeds.</summary>
    /// <returns>The tokens by account id, as they are given out.</returns>
    public static IReadOnlyDictionary<string, string> ServeAccounts(this WebServer server)
    {
        ConcurrentDictionary<string, string> tokens = [];
        server.On("POST accounts.test/accounts", request =>
        {
            JsonNode body = request.Json;
            (string id, string securityToken) = ((string)body["id"]!, $"token-{Guid.NewGuid():N}");
            while (!tokens.TryAdd(id, securityToken))
                id = $"{Guid.NewGuid()}";
            return WebAnswer.Json(new { account = new { tenantId = body["tenantId"], id, securityToken, accountData = body["accountData"] } });
        });
        server.On("POST accounts.test/accounts:authenticate", request =>
        {
            string accountId = (string)request.Json["accountId"]!;
            bool isOwner = tokens.TryGetValue(accountId, out string? token) && token == (string?)request.Json["securityToken"];
            return isOwner ? WebAnswer.Json(new { accountId }) : new(401);
        });
        return tokens;
    }
}
