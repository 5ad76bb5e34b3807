namespace Tessary.Platform.Account;

/// <summary>Why no account was recovered.</summary>
public interface IAccountRecoveryError
{
    AccountRecoveryErrorType ErrorType { get; }
    string Message { get; }
}
