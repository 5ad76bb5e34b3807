using System.Collections.Specialized;
using System.Globalization;
using KVR.Modules;
using Tessary.Services;

namespace Tessary.Platform.RemoteConfig;

/// <summary>One download at a time: at the start, on demand, and when the player returns to a stale document.</summary>
partial class RemoteConfig
{
    const double ExpireTime = 660;   // seconds
    const int NotModified = 304;

    bool _isDownloading, _shouldDownloadAgain;
    double _downloadTime;

    public event Action? DownloadStarted;
    public event Action? DownloadFinished;
    public event Action<string>? DownloadFailed;

    public void OnStart()
    {
        Download();
        if (Document != "")
            _nativeBinding.UpdateData(Document);
    }

    public void OnPause(bool isPaused)
    {
        if (!isPaused && _game.Time.UnscaledElapsed - _downloadTime > ExpireTime)
            Download();
    }

    public void ForceUpdate()
    {
        _shouldDownloadAgain |= _isDownloading;
        Document = "";
        Download();
    }

    public void AddCustomParameters(NameValueCollection? customParameters)
    {
        if (customParameters is { Count: > 0 } && !_customParametersList.Contains(customParameters))
            _customParametersList.Add(customParameters);
    }

    public NameValueCollection GetQueryParameters()
    {
        IInstallInfo install = _identification.CurrentInstall;
        NameValueCollection parameters = new()
        {
            ["region"] = _deviceInfo.Region.CountryCode,
            ["language"] = _deviceInfo.Region.LanguageCode,
            ["os_v"] = _deviceInfo.System.Version,
            ["device_type"] = _deviceInfo.Model,
            ["adid"] = _identification.AdId,
            ["activation_date"] = _identification.FirstInstall.GameInstallDate.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture),
            ["fiu"] = _identification.DeviceId,
            ["fresh_install"] = _identification.IsFirstSession.ToString(),
            ["platform"] = _nativeBinding.PlatformIdentifier,
            ["lib_v"] = install.PlatformVersion,
            ["game_v"] = install.GameVersion,
            ["bundle_id"] = _identification.BundleId,
            ["build_n"] = install.GameBuildNumber == "0" ? "1" : install.GameBuildNumber,
            ["player_id"] = _identification.Player.AccountId,
            ["project_id"] = _identification.GameTokenId,
            ["project_environment"] = _environment.ToLowercaseString(),
        };
        _customParametersList.ForEach(parameters.Add);
        return parameters;
    }

    void Download()
    {
        if (_isDownloading)
            return;
        (_isDownloading, _downloadTime) = (true, _game.Time.UnscaledElapsed);
        NameValueCollection parameters = GetQueryParameters();
        _ = SafeDateTime.UtcNow;   // starts that clock
        DownloadStarted?.Invoke();
        _httpClientGet(_credentials.Endpoint, "/config", _credentials.User, _credentials.Password, Complete, parameters);
    }

    void Complete(bool isSuccess, string text)
    {
        _isDownloading = false;
        if (_shouldDownloadAgain)
        {
            _shouldDownloadAgain = false;
            Download();
        }
        else if (isSuccess)
        {
            UpdateLocalConfig(text);
            DownloadFinished?.Invoke();
        }
        else
        {
            DownloadFailed?.Invoke(text);
        }
    }

    /// <summary>"Not modified" has no body, and stands for the document that is here.</summary>
    void GetFromServer(string url, string path, string login, string password, Action<bool, string> callback, NameValueCollection query) =>
        SecureNetworking.Get(
            url, path, login, password,
            response => callback(response?.IsSuccess ?? false, response?.StatusCode == NotModified ? Document : response?.DataAsText ?? ""), query);
}
