namespace Tessary.Platform.Account;

/// <summary>How a login ended: with a player or with an error, never with both.</summary>
public interface IPlatformAuthenticationResult
{
    IPlatformPlayer? Player { get; }
    IPlatformAccountError? Error { get; }
}
