/*
 * Turns the ways a call can fail into one value that callers test by its type instead of catching
 * exceptions. BaseService picks the factory, which sets the type, puts the route into the message
 * and fills the detail that belongs to the type, if there is one. The Is properties look at the
 * type alone, so a true one doesn't promise that a detail is present.
 */
using Tessary.Platform.Metagame;

namespace CorvaneCore.Backend;

/// <summary>A failed call to the server, with the detail that belongs to its kind.</summary>
public sealed record ServiceError(
    ServiceErrorType Type, string Message, MetagameServerError? ServerError = null, MetagameConnectionError? ConnectionError = null,
    Exception? OtherError = null, TaskCanceledException? TaskCanceledException = null)
{
    public bool IsServerError => Type == ServiceErrorType.ServerError;
    public bool IsConnectionError => Type == ServiceErrorType.ConnectionError;
    public bool IsNotConnected => Type == ServiceErrorType.NotConnected;
    public bool IsTimeout => Type == ServiceErrorType.Timeout;
    public bool IsTaskCanceled => Type == ServiceErrorType.TaskCanceled;
    public bool IsOther => Type == ServiceErrorType.Other;

    public static ServiceError FromServerError(string route, MetagameServerError error) =>
        new(ServiceErrorType.ServerError, $"Server error '{error}' calling '{route}'.", ServerError: error);

    public static ServiceError FromConnectionError(string route, MetagameConnectionError error) =>
        new(ServiceErrorType.ConnectionError, $"Connection error '{error}' calling '{route}'.", ConnectionError: error);

    /// <summary>
    /// There is no exception to pass on, so the limit is kept in the message only: five seconds
    /// read as 5.000 where the culture writes a point.
    /// </summary>
    public static ServiceError FromTimeout(string route, TimeSpan timeout) =>
        new(ServiceErrorType.Timeout, $"Route {route} failed to respond within {timeout.TotalSeconds:N3} seconds");

    public static ServiceError FromTaskCanceledException(string route, TaskCanceledException error) =>
        new(ServiceErrorType.TaskCanceled, $"Task canceled '{error}' calling '{route}'.", TaskCanceledException: error);

    /// <summary>
    /// The exception is null when a result failed without giving one; the type is Other all the
    /// same.
    /// </summary>
    public static ServiceError FromOtherError(string route, Exception? error) =>
        new(ServiceErrorType.Other, $"Exception '{error}' calling '{route}'.", OtherError: error);

    /// <summary>
    /// Replaces the list of all members that a record would print.
    /// </summary>
    public override string ToString() => $"{Type}: {Message}";
}
