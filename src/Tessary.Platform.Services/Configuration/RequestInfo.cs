namespace Tessary.Platform.Configuration;

/// <summary>What the server's own log knows the failed request by.</summary>
public sealed record RequestInfo(string? RequestID) : SingleError
{
    public override string ToString() => $"RequestID = {RequestID}";
}
