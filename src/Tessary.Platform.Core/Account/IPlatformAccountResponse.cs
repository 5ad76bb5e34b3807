namespace Tessary.Platform.Account;

/// <summary>An answer that brings an account.</summary>
public interface IPlatformAccountResponse
{
    IPlayerAccount Account { get; set; }
}
