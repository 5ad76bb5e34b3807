using System.Diagnostics;
using Tessary.Persistency;
using Tessary.Platform.Desktop;
using Tessary.Platform.Serialization;
using Tessary.Platform.Telemetry;

namespace Tessary.Platform;

/// <summary>
/// Makes the core services, starts the login, and adds each optional service whose options were given and whose needs are met.
/// Every one of those has a file of its own beside this one.
/// </summary>
public sealed partial class TessaryPlatformBuilder
{
    const string NullsAreStated = "The Tessary Platform API will explicitly state when a field or parameter is nullable.";
    const string Aborting = "Aborting Tessary Platform's initialization.";

    readonly ITessaryPlatformOptions _options;
    readonly JsonSerializer _serializer = new();
    string _storagePath;

    public TessaryPlatformBuilder(ITessaryPlatformOptions? options)
    {
        if (options is null)
            throw new ArgumentException($"Tessary Platform cannot be built if 'TessaryPlatformOptions' is null. {NullsAreStated} {Aborting}");
        if (options.ProjectId is null)
        {
            throw new ArgumentException(
                $"Tessary Platform cannot be built if one or more of 'TessaryPlatformOptions' fields are null. {NullsAreStated} {Aborting}");
        }
        if (!Enum.IsDefined(options.Environment))
            throw new ArgumentException($"Invalid 'PlatformEnvironment'. {Aborting}");

        _options = options;
        _storagePath = Path.Combine(DesktopLayer.Current.Files.DataFolder, $"{options.Environment}-Data");
        _loggerOptions = Logging.PlatformLoggerOptions.DefaultOptions(options.Environment);
    }

    public static bool IsAlreadyBuilt => TessaryPlatform.SharedInstance != null;

    /// <summary>The folder of the services' files, in place of the environment's own in the data folder.</summary>
    public TessaryPlatformBuilder WithCustomStoragePath(string storagePath) => With(ref _storagePath, storagePath);

    /// <summary>Works on local files only; the login goes on by itself.</summary>
    public ITessaryPlatform Build()
    {
        if (IsAlreadyBuilt)
            throw new InvalidOperationException($"The Tessary Platform SDK can only be initialized once. {Aborting}");
        long start = Stopwatch.GetTimestamp();

        TessaryPlatform platform = SetupPlatformAndCoreServices();
        platform.Logger.LogInfo($"[Platform] Building Platform instance for project {platform.Identification.GameTokenId} "
            + $"on {platform.Environment.ToLowercaseString()} environment");
        IHistogram buildTime = platform.Telemetry.Metrics.CreateHistogram(
            PlatformConstants.DefaultMetricBuildTime, "the build time of the Platform SDK in milliseconds", "ms");

        BuildOptionalServices(platform);

        buildTime.Observe(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        platform.Logger.LogInfo("[Platform] Finished building Platform instance");
        return platform;
    }

    /// <summary>Each may need those before it.</summary>
    void BuildOptionalServices(TessaryPlatform platform)
    {
        BuildPlayerConsent(platform);
        BuildAnalytics(platform);
        BuildLeaderboards(platform);
        BuildNotificationCenter(platform);
        BuildAdjust(platform);
        BuildConfiguration(platform);
        BuildRemoteConfig(platform);
        BuildABTest(platform);
        BuildMetagameConnection(platform);
        BuildWallet(platform);
        BuildStoreOrPurchases(platform);
        BuildClans(platform);
    }

    TessaryPlatformBuilder With<T>(ref T option, T value)
    {
        option = value;
        return this;
    }

    FilePersistency FileStore(string fileName) => new(Path.Combine(_storagePath, fileName), _serializer);
}
