/*
 * Carries code and message of a failed authentication to the caller's callback and the failure
 * event.
 */
namespace Tessary.Platform.Account;

/// <inheritdoc cref="IPlatformAccountAuthenticationError"/>
sealed class PlatformAccountAuthenticationErrorCallbackParams(int code, string message) : IPlatformAccountAuthenticationError
{
    public int Code { get; set; } = code;
    public string Message { get; set; } = message;
}
