using System.Globalization;
using Tessary.Platform.Account;
using Tessary.Platform.Utilities;

namespace Tessary.Platform.Identity;

/// <summary>Counts a session each time it is made, and an install whenever the game's version or that of the services has changed.</summary>
public sealed class PlatformIdentification : IPlatformIdentificationInternal
{
#pragma warning disable IDE1006 // The name under which the studio's tools look for it.
    public const string PLATFORM_VERSION = "1.20.0";
#pragma warning restore IDE1006

    readonly IIdentificationService _service;
    readonly IdentificationAndroidBinding _binding = new();
    readonly IGameData _gameData;
    readonly IDateGenerator _dateGenerator;
    readonly IIdGenerator _idGenerator;
    long _currentSessionStartTimestamp;

    public PlatformIdentification(
        string gameTokenId, PlatformEnvironment environment, IPlatformPlayer player, PlatformIdentificationOptions? options = null,
        IIdentificationService? service = null, IGameData? gameData = null, IDateGenerator? dateGenerator = null, IIdGenerator? idGenerator = null)
    {
        ArgumentNullException.ThrowIfNull(player);
        (GameTokenId, Environment, Player) = (gameTokenId, environment, player);
        options ??= new();
        _service = service ?? new IdentificationService(options.PlatformIdentificationFileName, options.StoragePath);
        _gameData = gameData ?? new GameData();
        _dateGenerator = dateGenerator ?? new DateGenerator();
        _idGenerator = idGenerator ?? new GuidGenerator();

        Log.Info($"[Identification] Platform running for TenantID {TenantId}");
        PlayerUpdated += updated => Log.Info($"[Identification] Player's AccountID is now {updated.AccountId}");
        Load();
        UpdateIdentificationData();
        Save();
    }

    public event Action<IPlatformPlayer>? PlayerUpdated;

    public IPlatformPlayer Player { get; }
    public string GameTokenId { get; }
    public PlatformEnvironment Environment { get; }
    public string? DeviceId => History.FirstInstall.GameInstallId;
    public string AdId => _binding.AdId;
    public string BundleId => _gameData.BundleId;
    public string TenantId => $"{GameTokenId}:{Environment.ToLowercaseString()}";
    public IInstallInfo CurrentInstall => History.CurrentInstall;
    public IInstallInfo FirstInstall => History.FirstInstall;
    public bool IsReinstall => History.CurrentInstall.GameInstallId != History.FirstInstall.GameInstallId;
    public bool IsFirstSession => SessionCount == 1;
    public long SessionCount => History.SessionCount;
    public DateTime CurrentSessionStartDate => DateTimeOffset.FromUnixTimeSeconds(_currentSessionStartTimestamp).UtcDateTime;
    public DateTime PreviousSessionStartDate => DateTimeOffset.FromUnixTimeSeconds(History.LastSessionStartTimestamp).UtcDateTime;
    public TimeSpan SessionDuration => _dateGenerator.Now.UtcDateTime - CurrentSessionStartDate;

    internal InstallHistory History { get; set; }

    public void UpdatePlayer(IPlayerAccount account)
    {
        ((IPlatformPrivatePlayer)Player).UpdatePlayer(account);
        PlayerUpdated.TellAll(listener => listener(Player));
        Save();
    }

    /// <summary>Records a new install if a version has changed, and begins a new session.</summary>
    public void UpdateIdentificationData()
    {
        InstallInfo install = History.CurrentInstall;
        History = History with
        {
            CurrentInstall = install.GameVersion == _gameData.Version && install.PlatformVersion == PLATFORM_VERSION ? install : NewInstall(),
            SessionCount = SessionCount + 1,
            LastSessionStartTimestamp = _currentSessionStartTimestamp != 0 ? _currentSessionStartTimestamp : History.LastSessionStartTimestamp,
        };
        _currentSessionStartTimestamp = _dateGenerator.NowUnixTimeInSeconds;
    }

    public override string ToString() =>
        $"PlatformIdentification: Player={{ {Player} }}, DeviceId={DeviceId}, AdId={AdId}, BundleId={BundleId}, "
        + $"CurrentInstall={{ {CurrentInstall} }}, FirstInstall={{ {FirstInstall} }}, IsReinstall={IsReinstall}, IsFirstSession={IsFirstSession}, "
        + $"SessionCount={SessionCount}, CurrentSessionStartDate={CurrentSessionStartDate}, PreviousSessionStartDate={PreviousSessionStartDate}";

    void Load()
    {
        if (_service.FetchIdentificationData() is { } text)
        {
            Log.Info("[Identification] Loading stored data.");
            _service.LoadIdentificationData(text, this);
        }
        else
        {
            Log.Info("[Identification] No data found on storage. Generating new identification data.");
            GenerateInitialData();
        }
        if (!_service.VerifyIdentificationData(this))
            Log.Error("[Identification] Data verification failed.");
        PlayerUpdated?.Invoke(Player);
    }

    /// <summary>A device that an older version has already named begins as a reinstall.</summary>
    void GenerateInitialData()
    {
        InstallInfo current = NewInstall();
        InstallInfo first = current;
        if ((_binding.DeviceId ?? _binding.LegacyDeviceId) is { } device)
        {
            DateTimeOffset? date = _binding.FirstInstallDate ?? _binding.LegacyFirstInstallDate;
            first = current with { GameInstallId = device, GameInstallTimestamp = date?.ToUnixTimeSeconds() ?? current.GameInstallTimestamp };
        }
        _currentSessionStartTimestamp = current.GameInstallTimestamp;
        History = new(current, first, SessionCount: 0, _currentSessionStartTimestamp);
    }

    InstallInfo NewInstall() =>
        new(Player, PLATFORM_VERSION, _gameData.Version, _binding.BuildNumber, _idGenerator.GenerateId(), _dateGenerator.NowUnixTimeInSeconds);

    void Save()
    {
        if (!_service.StoreIdentificationData(this))
            Log.Warning("[Identification] Identification will run in memory-only mode. No data will be stored.");
        _binding.StoreIdentificationData(DeviceId, FirstInstall.GameInstallDate.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
    }
}
