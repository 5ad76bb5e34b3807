using Tessary.Platform.Metagame;

namespace Tessary.Platform;

/// <summary>What a game decides about its connection to the server.</summary>
public sealed class MetagameConnectionOptions
{
    public string? Host { get; set; }
    public int Port { get; set; }

    /// <inheritdoc cref="IMetagameConnection.QueueServerErrorHandler"/>
    public IMetagameConnectionQueueServerErrorHandler? CustomQueueServerErrorHandler { get; set; }

    /// <summary>The client adds its own entries to this very map, the player's token among them, and reads it at every attempt.</summary>
    public Dictionary<string, string?> HandshakeParameters { get; set; } = [];

    /// <summary>A PEM file in the content folder, with a root to trust beside those of the system.</summary>
    public string? CertificateName { get; set; }

    /// <summary>How often a failed attempt to connect is repeated, at once.</summary>
    public int ConnectionRetries { get; set; }

    public int ConnectionTimeoutInSeconds { get; set; } = 4;

    /// <summary>Whether the transport tries to win a lost connection back before it tells anybody.</summary>
    public bool IsAutomaticReconnectionEnabled { get; set; } = true;

    /// <summary>Without it, a cancelled request is sent all the same, and holds up the queue until it is answered.</summary>
    public bool RemoveCanceledQueuedRequests { get; set; }

    public MetagameClientOptions ToMetagameClientOptions() =>
        new(Host, Port, HandshakeParameters, ConnectionRetries, IsAutomaticReconnectionEnabled, CertificateName, ConnectionTimeoutInSeconds);
}
