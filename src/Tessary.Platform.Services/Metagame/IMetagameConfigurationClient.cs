namespace Tessary.Platform.Metagame;

/// <summary>Keeps a game's documents in step with the server.</summary>
public interface IMetagameConfigurationClient
{
    /// <summary>Fetches those that have changed, and hands all of them to the hooks. Returns the request's error, if it had one.</summary>
    Task<IMetagameError?> GetConfigs(string accountId, string securityToken);
}
