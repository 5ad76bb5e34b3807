using System.Collections.Specialized;
using System.Text.Json;
using Tessary.Platform.Analytics;
using Tessary.Platform.Device;

namespace Tessary.Platform.RemoteConfig;

/// <summary>Keeps the document in the preferences, one for each environment.</summary>
public sealed partial class RemoteConfig : IRemoteConfig, IAppObserver
{
    readonly Game _game = Game.Current;
    readonly PlatformEnvironment _environment;
    readonly IPlatformDeviceInfo _deviceInfo;
    readonly IPlatformIdentification _identification;
    readonly RemoteConfigApiCredentials _credentials;
    readonly HTTPClientGet _httpClientGet;
    readonly INativeRemoteConfigBinding _nativeBinding = new RemoteConfigAndroidBinding();
    readonly List<NameValueCollection> _customParametersList = [];
    readonly Dictionary<string, object> _objectCache = [];
    readonly string _key;

    public RemoteConfig(
        RemoteConfigOptions config, IAnalytics analytics, IPlatformDeviceInfo deviceInfo, IPlatformIdentification identification,
        HTTPClientGet? clientGet = null)
    {
        _environment = config.Options?.Environment ?? throw new ArgumentException("The options must come through the builder.", nameof(config));
        (Analytics, _deviceInfo, _identification) = (analytics, deviceInfo, identification);
        _key = $"RemoteConfig.CacheData.{_environment}";
        _credentials = RemoteConfigApiCredentials.DefaultCredentials(config);
        _httpClientGet = clientGet ?? GetFromServer;
        RemoteConfigListener.CreateWithObserver(this);
    }

    public event Action? ConfigChanged;
    public event Action? ConfigUnchanged;

    /// <summary>The document, unless another was set here. No look-up sees that other one.</summary>
    public string DebugRemoteConfigData { get => string.IsNullOrEmpty(field) ? Document : field; set; }

    internal IAnalytics Analytics { get; }

    string Document
    {
        get => _game.Preferences.Text(_key);
        set
        {
            _game.Preferences.Set(_key, value);
            _game.Preferences.Save();
            ClearObjectCache();
        }
    }

    public T Get<T>(string rootElement, T? defaultValue = null) where T : class, new()
    {
        if (_objectCache.GetValueOrDefault(rootElement) is T cached)
            return cached;
        if (Document == "")
            return defaultValue ?? new();
        T found = Read<T>(rootElement) ?? defaultValue ?? new();
        _objectCache[rootElement] = found;
        return found;
    }

    public void UpdateLocalConfig(string newConfig)
    {
        if (newConfig == Document)
        {
            ConfigUnchanged?.Invoke();
            return;
        }
        Document = newConfig;
        _nativeBinding.UpdateData(newConfig);
        TriggerOnConfigChangeCallback();
    }

    public void TriggerOnConfigChangeCallback() => ConfigChanged?.Invoke();

    public void ClearObjectCache() => _objectCache.Clear();

    /// <summary>Does nothing: each download reads the player anew.</summary>
    public void PlayerUpdated(IPlatformPlayer player) { }

    /// <summary>Ends the downloads that happen by themselves.</summary>
    public void Dispose() => RemoteConfigListener.Remove();

    T? Read<T>(string rootElement) where T : class
    {
        try
        {
            JsonElement root = JsonSerializer.Deserialize<JsonElement>(Document, PlatformJson.Options);
            return root.TryGetProperty(rootElement, out JsonElement member) ? member.Deserialize<T>(PlatformJson.Options) : null;
        }
        catch (Exception error)
        {
            Log.Error($"[RemoteConfig] Could not deserialize server response. Error={error}");
            return null;
        }
    }
}
