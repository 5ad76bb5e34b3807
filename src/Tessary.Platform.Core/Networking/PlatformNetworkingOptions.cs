namespace Tessary.Platform.Networking;

/// <summary>How patient a request is. Mind that <c>new()</c> retries, but <see cref="Default"/> doesn't.</summary>
/// <param name="RequestTimeoutInSeconds">For each attempt, in real time; 0 is no limit.</param>
/// <param name="ExponentialBackoffMaxAttempts">All attempts, the first included. There is always one.</param>
public readonly record struct PlatformNetworkingOptions(
    int RequestTimeoutInSeconds = 30, int ExponentialBackoffRetryIntervalInSeconds = 1, int ExponentialBackoffMaxAttempts = 5)
{
    public PlatformNetworkingOptions() : this(30) { }

    /// <summary>One attempt, without a limit.</summary>
    public static PlatformNetworkingOptions Default => default;
}
