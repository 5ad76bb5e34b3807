namespace Tessary.Platform;

/// <summary>A failure with a number, which is the status of the answer where there was one.</summary>
public interface IPlatformError
{
    int ErrorCode { get; }
    string ErrorMessage { get; }
}
