namespace Tessary.Platform.Account;

/// <summary>Why a provider wasn't linked.</summary>
public interface IAccountAssociationError
{
    AccountAssociationErrorType ErrorType { get; }
    string Message { get; }
}
