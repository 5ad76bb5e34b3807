using System.Text.Json;
using Karrow;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Metagame;

/// <summary>Puts the real client on a Karrow client that spells JSON members as the server does.</summary>
public sealed class MetagameClientBuilder(
    IMetagameClientOptions clientOptions, IPlatformDeviceInfo deviceInfo, IPlatformIdentification identification, IPlatformLogger logger)
    : IMetagameClientBuilder
{
    static readonly JsonSerializerOptions SnakeCase =
        new(Karrow.JsonSerializer.DefaultSettings) { PropertyNamingPolicy = new SnakeCaseContractResolver() };

    public IMetagameClientOptions ClientOptions { get; set; } = clientOptions;
    public IPlatformLogger Logger { get; set; } = logger;
    public IPlatformDeviceInfo PlatformDeviceInfo { get; set; } = deviceInfo;
    public IPlatformIdentification Identification { get; set; } = identification;
    public IKarrowBinding KarrowBinding { get; set; } = new KarrowBinding();

    public IKarrowQueueDispatcher Dispatcher
    {
        get => KarrowBinding.QueueDispatcher;
        set => KarrowBinding.QueueDispatcher = value;
    }

    public IMetagameClient Build()
    {
        IMetagameClientOptions options = ClientOptions;
        var client = new KarrowClient(options.EnableReconnect, options.CertificateName, options.ConnectionTimeout, Dispatcher, KarrowBinding)
        {
            SerializerFactory = new SerializerFactory(SnakeCase),
        };
        return new MetagameClient(
            options.Host ?? "", options.Port, client, PlatformDeviceInfo, Identification, Logger,
            options.ConnectionRetries, options.HandshakeParameters);
    }
}
