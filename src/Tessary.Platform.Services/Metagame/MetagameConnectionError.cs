namespace Tessary.Platform.Metagame;

/// <summary>The server could not be reached, or no longer can.</summary>
public sealed class MetagameConnectionError(string? error, string? message) : Exception(message ?? "")
{
    public string? Code => error;

    public override string ToString() => $"MetagameConnectionError: Code={Code}, Exception={base.ToString()}";
}
