namespace Tessary.Platform.Account;

/// <summary>The one way in which unlinking a provider fails.</summary>
public enum AccountDisassociationErrorType { InternalError }
