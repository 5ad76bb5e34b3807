using System.Runtime.ExceptionServices;
using Karrow;
using Protos.V1;
using Tessary.Persistency;
using Tessary.Platform.Logging;
using Tessary.Platform.Metagame.Hooks;
using Tessary.Platform.Metagame.Tasks;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Metagame.Configuration;

/// <summary>Tells the server the hashes of the stored documents, stores those that it sends back, and hands all of them to the hooks.</summary>
/// <param name="persistency">The server names the files, so its folder must hold no others: see <see cref="ConfigurationFiles"/>.</param>
public sealed class MetagameConfigurationClient(
    IConfigInfo[] configSpecs, IMetagameClient metagameClient, IFilePersistency persistency, IConfigurationHooksBuilder builder,
    IHasher hasher, IPlatformThreading threading, IPlatformLogger logger) : IMetagameConfigurationClient
{
    public const string GetConfigsRoute = "metagame.configurationHandler.getConfigs";

    static readonly JsonSerializer Reader = new(JsonSerializer.DefaultSettings);

    readonly OrderedDictionary<string, IConfigInfo> _registeredConfigs = new(configSpecs.Select(info => KeyValuePair.Create(info.Name, info)));
    readonly IArgsHookPool _getConfigsHooks = builder.Build();

    public async Task<IMetagameError?> GetConfigs(string accountId, string securityToken) =>
        (await RequestConfigsAndHashes(accountId, securityToken)).Error;

    /// <summary>An exchange that throws is logged, and calls neither.</summary>
    public void GetConfigs(string accountId, string securityToken, Action? success, Action<IMetagameError>? failure) =>
        GetConfigs(accountId, securityToken).ToCallbacks(threading, success, failure);

    /// <inheritdoc cref="GetConfigs(string, string, Action, Action{IMetagameError})"/>
    public void RequestConfigs(string accountId, string securityToken, Action? success, Action<IMetagameError>? failure) =>
        GetConfigs(accountId, securityToken, success, failure);

    /// <summary>
    /// Also returns the server's hashes of all that it has sent. A document that can't be read throws once the others are stored, and the old
    /// one stays.
    /// </summary>
    public async Task<(string[]? Hashes, IMetagameError? Error)> RequestConfigsAndHashes(string accountId, string securityToken)
    {
        var args = new GetConfigsArgs { Id = accountId, SecurityToken = securityToken };
        logger.LogDebug($"Requesting configs: {string.Join(", ", _registeredConfigs.Keys)}");
        args.Configs.AddRange(_registeredConfigs.Keys.Select(name => new ConfigSpec { Name = name, Hash = hasher.GenerateHash(Stored(name)) }));

        // This may be called on any thread, but the client may not.
        (GetConfigsResponse? response, IMetagameError? error) =
            await await threading.Dispatch(() => metagameClient.Request<GetConfigsResponse>(GetConfigsRoute, args), new(ThreadType.Main));
        if (error != null)
            return (null, error);

        Config[] updated = [.. response?.UpdatedConfigs ?? []];
        StoreAll(updated);
        object?[] documents = [.. _registeredConfigs.Select(entry => GetCachedConfig(entry.Key, entry.Value.Type))];
        await threading.Dispatch(() => _getConfigsHooks.CallHooks(documents), new(ThreadType.Main));
        return ([.. updated.Select(config => config.Hash)], null);
    }

    /// <summary>Null if nothing is stored, or an empty document.</summary>
    public object? GetCachedConfig(string name, Type type) => Read(Stored(name) ?? [], type);

    public T? GetCachedConfig<T>(string name) => GetCachedConfig(name, typeof(T)) is T document ? document : default;

    static object? Read(byte[] data, Type type) => Reader.Decode(data, type);

    /// <summary>By the rules of every system at once.</summary>
    static bool IsPlainFileName(string name) =>
        name.Trim('.', ' ') != "" && !name.Contains("..") && !name.Any(letter => char.IsControl(letter) || "/\\:*?\"<>|".Contains(letter));

    byte[]? Stored(string name) => persistency.Read<byte[]>(name);

    void StoreAll(Config[] configs)
    {
        Exception? first = null;
        foreach (Config config in configs)
        {
            try
            {
                Store(config);
            }
            catch (Exception error)
            {
                first ??= error;
            }
        }
        if (first != null)
            ExceptionDispatchInfo.Throw(first);
    }

    void Store(Config config)
    {
        byte[] data = config.Data.ToByteArray();
        if (_registeredConfigs.TryGetValue(config.Name, out IConfigInfo? info))
        {
            // Stored unread, a broken document would have the server's hash, and so never be sent again.
            Read(data, info.Type);
        }
        else if (data.Length == 0)
        {
            return;
        }
        else if (!IsPlainFileName(config.Name))
        {
            logger.LogWarning($"Skipped the config '{config.Name}', whose name is no plain file name.");
            return;
        }
        logger.LogDebug($"Received new version for config: {config.Name}, hash: {config.Hash}");
        persistency.Write(config.Name, data);
    }
}
