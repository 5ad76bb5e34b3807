namespace Tessary.Platform.Account;

/// <inheritdoc cref="IAccountRecoveryError"/>
public sealed record AccountRecoveryError(AccountRecoveryErrorType ErrorType, string Message) : IAccountRecoveryError;
