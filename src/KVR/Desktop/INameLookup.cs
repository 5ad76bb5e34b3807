using System.Net;

namespace KVR.Desktop;

/// <summary>Finds the time servers. It is called on the pool, and never with a name that stands for "there is no server".</summary>
public interface INameLookup
{
    /// <summary>The first IPv4 address of a host, if it has one.</summary>
    Task<IPEndPoint?> Find(string host, int port, CancellationToken token);
}
