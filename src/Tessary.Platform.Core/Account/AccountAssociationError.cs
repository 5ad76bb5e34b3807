namespace Tessary.Platform.Account;

/// <inheritdoc cref="IAccountAssociationError"/>
public sealed record AccountAssociationError(AccountAssociationErrorType ErrorType, string Message) : IAccountAssociationError;
