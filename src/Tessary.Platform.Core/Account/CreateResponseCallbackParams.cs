namespace Tessary.Platform.Account;

/// <inheritdoc cref="ICreateResponse"/>
sealed class CreateResponseCallbackParams(IPlayerAccount account) : ICreateResponse
{
    public IPlayerAccount Account { get; set; } = account;
}
