/*
 * Holds the code and message that LoginController hands to its failure callbacks, unchangeable
 * once built.
 */
namespace Tessary.Platform.Account;

/// <inheritdoc cref="IPlatformAccountError"/>
public sealed class PlatformAccountError(int code, string msg) : IPlatformAccountError
{
    public int Code => code;
    public string Message => msg;
}
