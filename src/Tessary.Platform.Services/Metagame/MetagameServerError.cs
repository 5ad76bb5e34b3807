namespace Tessary.Platform.Metagame;

/// <summary>The server has refused a request.</summary>
public sealed class MetagameServerError(string code, string message, IReadOnlyDictionary<string, object?> metadata) : Exception(message)
{
    public string Code => code;
    public IReadOnlyDictionary<string, object?> Metadata => metadata;

    public override string ToString() => $"MetagameServerError: Code={Code}, Metadata={{{string.Join(", ", Metadata)}}}, Exception={base.ToString()}";
}
