namespace Tessary.Platform.Account;

/// <summary>The account that was just authenticated.</summary>
public interface IAuthenticateResponse : IPlatformAccountResponse;
