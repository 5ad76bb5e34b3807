namespace Tessary.Platform.Account;

/// <inheritdoc cref="IPlatformAuthenticationResult"/>
public sealed class PlatformAuthenticationResult : IPlatformAuthenticationResult
{
    public PlatformAuthenticationResult(IPlatformPlayer player) => Player = player;

    public PlatformAuthenticationResult(IPlatformAccountError error) => Error = error;

    public IPlatformPlayer? Player { get; }
    public IPlatformAccountError? Error { get; }
}
