/*
 * Carries the settings for a client. The constructor's parameters only give the first values,
 * since each property can be set again afterwards.
 */
namespace Tessary.Platform;

/// <summary>What a client is built from. Unless told otherwise, it calls a server on this computer.</summary>
public sealed class MetagameClientOptions(
    string? host = "localhost", int port = 3250, Dictionary<string, string?>? handshakeParameters = null, int connectionRetries = 0,
    bool enableReconnect = false, string? certificateName = null, int connectionTimeout = 4) : IMetagameClientOptions
{
    public string? Host { get; set; } = host;
    public int Port { get; set; } = port;
    /// <summary>
    /// A given map is kept, not copied, so entries that are added through this property show up in
    /// the caller's map too. Null becomes a new, empty map.
    /// </summary>
    public Dictionary<string, string?>? HandshakeParameters { get; set; } = handshakeParameters ?? [];
    public int ConnectionRetries { get; set; } = connectionRetries;
    public bool EnableReconnect { get; set; } = enableReconnect;
    public string? CertificateName { get; set; } = certificateName;
    public int ConnectionTimeout { get; set; } = connectionTimeout;
    public ITessaryPlatformOptions? Options { get; set; }
}
