/*
 * Fetches configurations by scope and serves them from memory. Initialize has to come first, as it
 * sets the services that each request needs and starts fetching the default scope. Answers pass
 * through Keep, which stores the raw text and the object for the scope; Get looks for the object
 * first, then reads the text. Only the latest text is held, so a fetch for one scope displaces the
 * text of another, but not its object.
 */
using System.Collections.Specialized;
using System.Globalization;
using System.Text;
using System.Text.Json;
using Tessary.Platform.Device;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Configuration;

/// <summary>Holds an object for each scope, and the last answer as it came, from which an object of another type can be read.</summary>
sealed class ConfigurationManager : IConfigurationInternal
{
    const string DefaultScope = "client-config";

    /// <summary>
    /// A null entry means that the scope's text has arrived but hasn't been read as an object yet.
    /// </summary>
    readonly Dictionary<string, object?> _cachedObject = [];
    (string Scope, string Text) _cachedData = ("", "");
    IPlatformNetworking _networking = null!;   // from Initialize
    IPlatformIdentification _identification = null!;
    IPlatformDeviceInfo _deviceInfo = null!;
    PlatformEnvironment _environment;

    static string ConfigurationGetRoute => $"https://{PlatformServices.ConfigurationHost}/v1/configurations";

    /// <summary>
    /// Returns before the answer is there. Until then Get gives its default.
    /// </summary>
    public void Initialize(
        ConfigurationOptions options, IPlatformNetworking networking, IPlatformIdentification identification, IPlatformDeviceInfo deviceInfo,
        PlatformEnvironment environment)
    {
        (_networking, _identification, _deviceInfo, _environment) = (networking, identification, deviceInfo, environment);
        Fetch(DefaultScope, response =>
        {
            // No type is known yet, so only the text is kept and the first Get reads it. This
            // happens before Initialized is invoked, so that a Get inside that callback finds the
            // answer.
            if (response.Error is null)
                Keep(DefaultScope, response, null);
            options.Initialized?.Invoke(
                response.Error is null ? Result.Success : Result.Error(ConfigurationApiException.FromPlatformNetworkResponse(response)));
        });
    }

    public T? Get<T>(T? defaultConfig = default, string? scope = null)
    {
        scope ??= DefaultScope;
        // Callers who ask for the same type share one instance, so a change that one makes to it
        // is seen by the others.
        if (_cachedObject.GetValueOrDefault(scope) is T cached)
            return cached;
        // Suppose scope "a" was fetched as type A, then scope "b". The text is now that of "b":
        // Get still finds the A for "a", but asking "a" for an unrelated type gives the default.
        if (_cachedData.Scope == "" || _cachedData.Scope != scope)
            return defaultConfig;
        try
        {
            // Two readings: the text holds the whole answer, and its Data is a JSON text of its
            // own.
            T? config = Read<T>(PlatformJson.Read<ConfigurationManagerResponse>(Encoding.UTF8.GetBytes(_cachedData.Text)));
            // Replaces an object of another type. A failed reading stores nothing, so the next Get
            // tries again.
            _cachedObject[scope] = config;
            return config;
        }
        catch (Exception error)
        {
            Log.Error($"Failed to deserialize cached configuration of scope '{scope}'. Returning default config. Exception:\n{error}");
            return defaultConfig;
        }
    }

    /// <summary>
    /// Throws only for a missing callback at this point; failures of the request or of reading its
    /// answer arrive as an error Result.
    /// </summary>
    public void FetchFromRemote<T>(Action<Result<T>> finished, string? scope = null)
    {
        ArgumentNullException.ThrowIfNull(finished);
        scope ??= DefaultScope;
        Fetch(scope, response => finished(Take<T>(scope, response)));
    }

    /// <summary>
    /// Missing data is thrown as an error, which both Get and Take catch.
    /// </summary>
    static T? Read<T>(ConfigurationManagerResponse? answer) =>
        JsonSerializer.Deserialize<T>(answer?.Data ?? throw new JsonException("The answer holds no data."), PlatformJson.Options);

    void Fetch(string scope, Action<IPlatformNetworkResponse<ConfigurationManagerResponse>> callback) =>
        _networking.SendRequest(HTTPMethod.Get, ConfigurationGetRoute, queryParams: PrepareFilters(scope), callback: callback);

    /// <summary>
    /// Checks from the outside in: the request, then the answer around the data, then the data
    /// itself. A failure at any stage leaves what was kept before untouched.
    /// </summary>
    Result<T> Take<T>(string scope, IPlatformNetworkResponse<ConfigurationManagerResponse> response)
    {
        if (response.Error != null)
            return Result<T>.Error(ConfigurationApiException.FromPlatformNetworkResponse(response));
        if (response.DeserializationException is { } unreadable)
            return Result<T>.Error(unreadable);
        try
        {
            // Reading comes before Keep, so that unreadable data can't displace a usable
            // configuration.
            T? config = Read<T>(response.Data);
            Keep(scope, response, config);
            return Result<T>.Success(config!);
        }
        catch (Exception error)
        {
            return Result<T>.Error(new ConfigurationApiException($"Failed to deserialize JSON object of scope '{scope}'", error));
        }
    }

    /// <summary>
    /// Text and object change together. Otherwise Get could serve an object from an earlier answer
    /// for the same scope.
    /// </summary>
    void Keep(string scope, IPlatformNetworkResponse<ConfigurationManagerResponse> response, object? config) =>
        (_cachedData, _cachedObject[scope]) = ((scope, Encoding.UTF8.GetString(response.RawData ?? [])), config);

    /// <summary>
    /// Built anew for each fetch, so the player and session count are those at the time of sending.
    /// </summary>
    NameValueCollection PrepareFilters(string scope) => new()
    {
        ["project"] = _identification.GameTokenId,
        ["environment"] = _environment.ToLowercaseString(),
        ["tenantId"] = _identification.TenantId,
        ["configurationScope"] = scope,
        ["playerId"] = _identification.Player.AccountId,
        ["deviceModel"] = _deviceInfo.Model,
        ["region"] = _deviceInfo.Region.CountryCode,
        ["deviceLanguage"] = _deviceInfo.Region.LanguageCode,
        ["gameVersion"] = _identification.CurrentInstall.GameVersion,
        ["osVersion"] = _deviceInfo.System.Version,
        ["buildNumber"] = _identification.CurrentInstall.GameBuildNumber,
        ["sessionCount"] = _identification.SessionCount.ToString(CultureInfo.InvariantCulture),
        ["platform"] = "android",   // the server sorts its configurations by it
    };
}
