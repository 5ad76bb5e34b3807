using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Tessary.Platform.Metagame;

/// <summary>The server's spelling of members. Unlike the runtime's snake case, it begins a word at every capital: "ID" is "i_d".</summary>
public sealed class SnakeCaseContractResolver : JsonNamingPolicy
{
    [return: NotNullIfNotNull(nameof(str))]
    public static string? ToSnakeCase(string? str) => str is null ? null : string.Concat(
        str.Select((letter, index) => index == 0 || char.IsUpper(letter) ? $"{(index == 0 ? "" : "_")}{char.ToLowerInvariant(letter)}" : $"{letter}"));

    public static string ResolvePropertyName(string propertyName) => ToSnakeCase(propertyName);

    public override string ConvertName(string name) => ResolvePropertyName(name);
}
