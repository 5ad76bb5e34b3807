namespace Tessary.Platform.Account;

/// <summary>Why the stored account wasn't authenticated.</summary>
public interface IPlatformAccountAuthenticationError : IPlatformAccountError;
