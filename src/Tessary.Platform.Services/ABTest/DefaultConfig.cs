/*
 * Joins two separate values of the remote configuration, tests and tracking, into one
 * ABTestConfig, and passes parameters the other way. The remote sits in a Binding shared through
 * the game's state, so a new instance also redirects the calls of older ones.
 */
using System.Collections.Specialized;
using Tessary.Platform.RemoteConfig;

namespace Tessary.Platform.ABTest;

/// <summary>Takes the assignments from the remote configuration. All of a game's use the one that was given last.</summary>
public sealed class DefaultConfig : IConfig
{
    readonly Binding _bound = Game.Current.State<Binding>();

    public DefaultConfig(IRemoteConfig remoteConfig) => _bound.Remote = remoteConfig;

    public event Action? Update
    {
        add => _bound.Remote.ConfigChanged += value;
        remove => _bound.Remote.ConfigChanged -= value;
    }

    public ABTestConfig Get()
    {
        ABTestConfig config = _bound.Remote.Get<ABTestConfig>("KVRABTests");
        config.KohRTTracking = _bound.Remote.Get<KohRTTracking>("KohRTTracking");
        return config;
    }

    public void AddCustomParameters(NameValueCollection customParameters, bool update)
    {
        // Added before the update is forced, so that it can carry them.
        _bound.Remote.AddCustomParameters(customParameters);
        if (update)
            _bound.Remote.ForceUpdate();
    }

    sealed class Binding
    {
        public IRemoteConfig Remote { get; set; } = null!;
    }
}
