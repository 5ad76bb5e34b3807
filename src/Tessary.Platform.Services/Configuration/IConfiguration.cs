namespace Tessary.Platform.Configuration;

/// <summary>Configurations from the server, by scope. Without a scope, that of the client is meant.</summary>
public interface IConfiguration
{
    /// <summary>What was fetched in this run, or else the default. It never fails.</summary>
    T? Get<T>(T? defaultConfig = default, string? scope = null);

    void FetchFromRemote<T>(Action<Result<T>> finished, string? scope = null);
}
