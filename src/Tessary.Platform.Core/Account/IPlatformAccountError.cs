namespace Tessary.Platform.Account;

/// <summary>Why the authentication service, or a check before it, said no.</summary>
public interface IPlatformAccountError
{
    /// <summary>The status of the answer; 400 when nothing was sent.</summary>
    int Code { get; }

    string Message { get; }
}
