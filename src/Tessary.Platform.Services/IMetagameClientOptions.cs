namespace Tessary.Platform;

/// <summary>The client's share of the <see cref="MetagameConnectionOptions"/>.</summary>
public interface IMetagameClientOptions
{
    string? Host { get; }
    int Port { get; }
    Dictionary<string, string?>? HandshakeParameters { get; }
    int ConnectionRetries { get; }
    bool EnableReconnect { get; }
    string? CertificateName { get; }

    /// <summary>In seconds.</summary>
    int ConnectionTimeout { get; }
}
