namespace Tessary.Platform.Account;

/// <summary>What can be wrong with a provider before the service is asked.</summary>
public enum LoginControllerError { NotAvailable, NotLoggedIn, FailedToLogin, ProviderNotFound }
