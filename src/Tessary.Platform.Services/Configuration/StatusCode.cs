/*
 * Names the codes that ConfigurationApiException casts from the server's numbers. Counting runs on
 * from -1, so order matters: NotFound is 5, Unauthenticated 16.
 */
namespace Tessary.Platform.Configuration;

/// <summary>The status codes of gRPC, with their numbers.</summary>
public enum StatusCode
{
    DoNotUse = -1,
    Ok,
    Cancelled,
    Unknown,
    InvalidArgument,
    DeadlineExceeded,
    NotFound,
    AlreadyExists,
    PermissionDenied,
    ResourceExhausted,
    FailedPrecondition,
    Aborted,
    OutOfRange,
    Unimplemented,
    Internal,
    Unavailable,
    DataLoss,
    Unauthenticated,
}
