namespace Tessary.Platform.Networking;

/// <summary>What stands in a response's status code when no server has answered.</summary>
public enum NetworkError
{
    /// <summary>The request was refused before it was sent.</summary>
    InternalError = -1,

    Timeout = -2,
}
