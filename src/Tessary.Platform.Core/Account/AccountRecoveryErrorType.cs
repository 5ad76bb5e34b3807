namespace Tessary.Platform.Account;

/// <summary>The ways in which recovering an account fails.</summary>
public enum AccountRecoveryErrorType { NoAccountFound, LoginWithProviderFailed, InternalError }
