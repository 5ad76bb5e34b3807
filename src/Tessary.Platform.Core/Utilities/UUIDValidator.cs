using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace Tessary.Platform.Utilities;

/// <summary>The test that every account id must pass.</summary>
public static partial class UUIDValidator
{
    // "$" would let a line break at the end through.
    [GeneratedRegex(@"^[0-9a-fA-F]{8}-[0-9a-fA-F]{4}-[0-9a-fA-F]{4}-[0-9a-fA-F]{4}-[0-9a-fA-F]{12}\z")]
    static partial Regex Uuid { get; }

    public static bool IsValidUUID([NotNullWhen(true)] string? accountId) => accountId != null && Uuid.IsMatch(accountId);
}
