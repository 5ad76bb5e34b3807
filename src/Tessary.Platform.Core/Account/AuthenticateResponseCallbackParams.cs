namespace Tessary.Platform.Account;

/// <inheritdoc cref="IAuthenticateResponse"/>
sealed class AuthenticateResponseCallbackParams(IPlayerAccount account) : IAuthenticateResponse
{
    public IPlayerAccount Account { get; set; } = account;
}
