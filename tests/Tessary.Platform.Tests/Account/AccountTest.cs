/*
 * Gives the account tests a platform whose server answers logins. The constructor sets up the
 * account service and keeps the tokens it hands out, by account id. The properties look afresh at
 * the current Platform and at the stored file on each read, so they stay right after a test has
 * swapped the platform.
 */
using System.Text;
using Tessary.Platform.Account;

namespace Tessary.Platform.Tests.Account;

/// <summary>A platform whose account service creates and authenticates.</summary>
public abstract class AccountTest : PlatformTest
{
    protected const string OtherId = "0f0e0d0c-0b0a-4908-8706-050403020100";

    protected AccountTest() => Tokens = Server.ServeAccounts();

    protected IReadOnlyDictionary<string, string> Tokens { get; }
    protected IPlatformAccountManagerInternal Manager => (IPlatformAccountManagerInternal)Platform.Account;
    protected string OwnId => Platform.Identification.Player.AccountId;
    protected string AccountFile => Path.Combine(StoragePath, "platform_account_manager.json");
    protected PlayerAccount Stored => PlatformJson.Read<PlayerAccount>(Layer.Files.Read(AccountFile))!;

    protected IEnumerable<string> TakeCounts() => Platform.TakeCounts().Select(count => count.Replace("Account Manager SDK ", ""));

    protected IPlatformAuthenticationResult LogIn() => Game.Answer<IPlatformAuthenticationResult>(Manager.CreateOrAuthenticate, timePasses: true);

    protected void WriteFile(string path, string text) => Layer.Files.Write(path, Encoding.UTF8.GetBytes(text));

    /// <summary>The headers by which a service would know the player now.</summary>
    protected IEnumerable<string?> IdentityHeaders()
    {
        // Only the request matters here: success and error both go to done, and the result is
        // dropped. A header that wasn't sent comes out as null.
        Game.Answer<object>(done => Platform.Experimental.CloudSave.FetchDocument<int>("any", done, done));
        return [.. ((string[])["Tenant-Id", "Player-Id", "Player-Token"]).Select(name =>
            Server.Requests.Last(request => request.Host == "cloud.test").Headers.GetValueOrDefault($"Tessary-Platform-{name}"))];
    }
}
