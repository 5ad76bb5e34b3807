namespace Tessary.Platform.Account;

/// <summary>The account that was just created.</summary>
public interface ICreateResponse : IPlatformAccountResponse;
