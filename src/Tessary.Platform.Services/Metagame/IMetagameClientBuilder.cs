using Karrow;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Metagame;

/// <summary>Puts a client together.</summary>
public interface IMetagameClientBuilder
{
    IMetagameClientOptions ClientOptions { get; set; }
    IPlatformLogger Logger { get; set; }
    IPlatformDeviceInfo PlatformDeviceInfo { get; set; }
    IPlatformIdentification Identification { get; set; }

    /// <summary>That of the binding.</summary>
    IKarrowQueueDispatcher Dispatcher { get; set; }

    IKarrowBinding KarrowBinding { get; set; }

    IMetagameClient Build();
}
