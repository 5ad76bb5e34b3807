namespace Tessary.Platform.Account;

/// <summary>Why a provider wasn't unlinked.</summary>
public interface IAccountDisassociationError
{
    AccountDisassociationErrorType ErrorType { get; }
    string Message { get; }
}
