/*
 * Keeps the stored list of tests in step with the configuration. The constructor subscribes to
 * updates and hands the stored versions to the configuration. Each update then runs ConfigUpdated,
 * which merges the document into the stored list, saves it, logs the assignments, passes the
 * versions back and posts the names of the Kohrt experiments. _updateAllowed decides whether a
 * test met for the first time is kept or burned.
 */
using System.Collections.Specialized;
using System.Globalization;
using KVR.Modules;
using Tessary.Platform.Desktop;
using Tessary.Platform.RemoteConfig;

namespace Tessary.Platform.ABTest;

/// <summary>Merges the server's assignments into those that are stored, and reports them.</summary>
public sealed class ABTest : IABTestDebug
{
    const string KeyAbTestsDisableForUser = "KVR.ABTests.DisableTestsForUser";

    readonly Preferences _store = Game.Current.Preferences;
    readonly IConfig _config;
    readonly ITestSerializer _localTestSerializer;
    readonly IABTestAnalyticsLogger _logger;
    readonly KohRtTrackingPost _kohRtTrackingPost;
    bool _updateAllowed;

    public ABTest(ABTestOptions options, IRemoteConfig remoteConfig)
    {
        _config = options.CustomConfig ?? new DefaultConfig(remoteConfig);
        _localTestSerializer = options.CustomTestSerializer ?? new DefaultSerializer();
        _logger = options.CustomLogger ?? new DefaultLogger();
        _kohRtTrackingPost = options.CustomKohRtTrackingCallback ?? ((url, path, data) => SecureNetworking.Post(url, path, data: data));
        // The key's presence alone counts, not its value, so the choice outlasts a restart until
        // ResetDisableNewTests removes it.
        _updateAllowed = !_store.Has(KeyAbTestsDisableForUser);
        _config.Update += ConfigUpdated;
        UpdateRemoteConfig(_localTestSerializer.Load());
    }

    public DefaultSerializer LocalTestSerializer => (DefaultSerializer)_localTestSerializer;

    static string ExperimentManagerUrl => DesktopLayer.Current.Settings.ExperimentsUrl;

    /// <summary>
    /// The list is new, but its tests are the objects that the configuration returned.
    /// </summary>
    public List<ABTestTest> GetTests() => [.. _config.Get().Tests ?? []];

    public void DisableNewTests()
    {
        _store.Set(KeyAbTestsDisableForUser, 1);
        _updateAllowed = false;
    }

    public void ResetDisableNewTests()
    {
        _store.Remove(KeyAbTestsDisableForUser);
        _updateAllowed = true;
    }

    public void DisableSpecificTest(string testName)
    {
        List<ABTestTest> local = [.. _localTestSerializer.Load()];
        // An unknown test starts at version 1 because Burn only negates: 1 becomes -1, while 0
        // would stay 0. The stored entry makes the test a known one when the document brings it
        // later.
        if (local.Find(known => known.Name == testName) is not { } test)
            local.Add(test = new() { Name = testName, Version = 1, Group = "" });
        test.Burn();
        _localTestSerializer.Save(local);
    }

    public void ConfigUpdated()
    {
        // Without a list of tests nothing is merged or reported. An empty list goes on, and the
        // stored tests are reported again.
        if (_config.Get() is not { Tests: { } remoteTests } remote)
            return;
        KohRTTracking? tracking = remote.KohRTTracking;
        List<ABTestTest> local = [.. _localTestSerializer.Load()];
        bool forceUpdate = false;
        foreach (ABTestTest test in remoteTests)
        {
            // A known test takes the document's values, even if it was burned here. Stored tests
            // that the document leaves out stay as they are.
            if (local.Find(known => known.Name == test.Name) is { } known)
            {
                (known.Version, known.Group, known.State) = (test.Version, test.Group, test.State);
                continue;
            }
            local.Add(test);
            // Version 3 is stored as -3 and sent at once. The test is known from then on, so an
            // update that follows doesn't force another for it.
            if (!_updateAllowed)
            {
                test.Burn();
                forceUpdate = true;
            }
        }
        // Saved ahead of the reports, so an error in one of them doesn't lose the merge.
        _localTestSerializer.Save(local);

        UpdateAnalytics(local, tracking);
        UpdateRemoteConfig(local, forceUpdate);
        TrackKohRtTests(local, tracking);
    }

    /// <summary>The parameters of earlier calls stay, so the server gets a name once for each.</summary>
    public void UpdateRemoteConfig(IEnumerable<ABTestTest> tests, bool forceUpdate = false)
    {
        NameValueCollection versions = [];
        // A burned test is still sent, with its negative version, as in abt[x] = -3. Only finished
        // ones are left out.
        foreach (ABTestTest test in tests.Where(test => !test.IsFinished))
            versions.Add($"abt[{test.Name}]", test.Version.ToString(CultureInfo.InvariantCulture));
        _config.AddCustomParameters(versions, forceUpdate);
    }

    void UpdateAnalytics(List<ABTestTest> tests, KohRTTracking? tracking)
    {
        foreach (ABTestTest test in tests.Where(test => test.IsTrackable))
        {
            Dictionary<string, object?> parameters = new() { ["name"] = test.Name, ["version"] = test.Version, ["group"] = test.FormattedGroup };
            // TryAdd keeps name, version and group should the tracking key be one of these words.
            if (test.IsKohrtExperiment && tracking?.TrackingKey is { Length: > 0 } key)
                parameters.TryAdd(key, tracking.TrackingValue);
            _logger.LogEvent("ABTestAttribution", parameters);
        }
    }

    void TrackKohRtTests(List<ABTestTest> tests, KohRTTracking? tracking)
    {
        // Unlike the analytics, this takes in finished and burned experiments too. Without an id
        // or a name nothing is posted.
        string?[] names = [.. tests.Where(test => test.IsKohrtExperiment).Select(test => test.Name)];
        if (tracking?.TrackingValue is not { Length: > 0 } id || names.Length == 0)
            return;
        byte[] body = PlatformJson.Write(new { tracking_id = id, experiment_slugs = names });
        _kohRtTrackingPost(ExperimentManagerUrl, "/api/v1/experiments/trackings", body);
    }
}
