namespace Tessary.Platform.Account;

/// <summary>The ways in which linking a provider fails.</summary>
public enum AccountAssociationErrorType { LoginWithProviderFailed, InternalError, ProviderAlreadyAssociatedWithAnotherAccount }
