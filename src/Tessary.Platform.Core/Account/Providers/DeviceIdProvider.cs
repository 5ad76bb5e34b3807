using Tessary.Platform.Logging;

namespace Tessary.Platform.Account.Providers;

/// <summary>Signs in with the id of this computer. It is registered by nothing.</summary>
sealed class DeviceIdProvider(IPlatformLogger logger, IPlatformIdentification identification) : LoginProvider(ProviderType.DeviceId)
{
    /// <summary>The service wants some token, but a device has no secret.</summary>
    const string Placeholder = "none";

    public IPlatformLogger Logger => logger;

    public override void Login(Action<PlayerInfoFromProvider>? success = null, Action<string>? failure = null)
    {
        Identity = new(identification.DeviceId, Placeholder);
        success?.Invoke(Identity);
    }

    public override bool Logout()
    {
        Identity = null;
        return true;
    }
}
