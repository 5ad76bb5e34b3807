namespace CorvaneCore.Backend;

/// <summary>Why a call to the server failed.</summary>
public enum ServiceErrorType { ServerError, ConnectionError, Timeout, TaskCanceled, NotConnected, Other }
