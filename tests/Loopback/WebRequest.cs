using System.Text;
using System.Text.Json.Nodes;

namespace Loopback;

/// <summary>A request as it reached the <see cref="WebServer"/>.</summary>
/// <param name="Host">Without the port.</param>
/// <param name="Target">Path and query, exactly as they were sent.</param>
/// <param name="Headers">By name, in any letter case.</param>
public sealed record WebRequest(string Method, string Host, string Target, IReadOnlyDictionary<string, string> Headers, byte[] Body)
{
    public string Path => Target.Split('?')[0];
    public string Text => Encoding.UTF8.GetString(Body);
    public JsonNode Json => JsonNode.Parse(Body)!;

    /// <summary>Such as "POST accounts.test/accounts".</summary>
    public override string ToString() => $"{Method} {Host}{Target}";
}
