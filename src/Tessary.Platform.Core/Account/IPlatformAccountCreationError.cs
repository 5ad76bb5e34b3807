namespace Tessary.Platform.Account;

/// <summary>Why no account was created.</summary>
public interface IPlatformAccountCreationError : IPlatformAccountError;
