/*
 * Carries code and message of a failed creation to the caller's callback and the failure event.
 */
namespace Tessary.Platform.Account;

/// <inheritdoc cref="IPlatformAccountCreationError"/>
sealed class PlatformAccountCreationErrorCallbackParams(int code, string message) : IPlatformAccountCreationError
{
    public int Code { get; set; } = code;
    public string Message { get; set; } = message;
}
