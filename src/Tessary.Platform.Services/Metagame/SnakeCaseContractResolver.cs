using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Tessary.Platform.Metagame;

/// <summary>The server's spelling of members. Unlike the runtime's snake case, it begins a word at every capital: "ID" is "i_d".</summary>
public sealed class SnakeCaseContractResolver : JsonNamingPolicy
{
    [return: NotNullIfNotNull(nameof(str))]
    public static string? ToSnakeCase(string? str) => string.IsNullOrEmpty(str)
        ? str
        : char.ToLowerInvariant(str[0]) + string.Concat(str.Skip(1).Select(Spell));

    public static string ResolvePropertyName(string propertyName) => ToSnakeCase(propertyName);

    public override string ConvertName(string name) => ResolvePropertyName(name);

    static string Spell(char letter) => char.IsUpper(letter) ? $"_{char.ToLowerInvariant(letter)}" : $"{letter}";
}
