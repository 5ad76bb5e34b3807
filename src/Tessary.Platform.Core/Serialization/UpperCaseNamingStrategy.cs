using System.Text.Json;

namespace Tessary.Platform.Serialization;

/// <summary>For models whose members travel in capitals.</summary>
public sealed class UpperCaseNamingStrategy : JsonNamingPolicy
{
    public override string ConvertName(string name) => name.ToUpperInvariant();
}
