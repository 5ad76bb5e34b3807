namespace Tessary.Platform.Account;

/// <inheritdoc cref="IAccountDisassociationError"/>
public sealed record AccountDisassociationError(AccountDisassociationErrorType ErrorType, string Message) : IAccountDisassociationError
{
    public AccountDisassociationError(IPlatformAccountError error) : this(AccountDisassociationErrorType.InternalError, error.Message) { }
}
